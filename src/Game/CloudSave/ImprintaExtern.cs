/*
 * Lets a host or tool upload, download and replace snapshots without the game's own sync. The
 * requests go through Ask, which checks readiness, waits and logs; a request that was not sent or
 * got no answer comes out as false or null. Uploads and local replacement need IsReadyToUpload,
 * while sending the device id and downloading need only IsReadyToRequest. Replacing local data
 * makes no request here, but announces a finished sync.
 */
using System.Globalization;
using Cellora.Account;

namespace Cellora.CloudSave;

/// <summary>
/// The cloud save for a host or a tool. It moves snapshots as texts by their keys, and keeps no stamp. Cancelling ends the wait
/// with an exception; the request runs on.
/// </summary>
static class ImprintaExtern
{
    const string LogName = "ImprintaExtension";

    /// <summary>Hears of each upload that the game asks for, also of one that is not sent.</summary>
    public static Action<Dictionary<string, string>>? OnUploadClientData;

    /// <summary>
    /// Drops the listeners when the app resets, so that none from before are called afterwards.
    /// </summary>
    static ImprintaExtern() => App.Resetting += () => OnUploadClientData = null;

    public static string DeviceId => ImprintaHelper.DeviceId;

    public static bool IsReadyToUpload => ImprintaHelper.IsReadyToSync;

    public static bool IsReadyToRequest => TaloranHelper.IsReady;

    /// <summary>
    /// The invariant culture keeps the text independent of the computer's language.
    /// </summary>
    public static string DateTimeNow => Clock.Now.ToString(CultureInfo.InvariantCulture);

    public static async Task<bool> SendMyDeviceIdToServerAsync(CancellationToken stop = default) =>
        R7QXBackend.IsSuccess(
            await Ask(IsReadyToRequest, "SendMyDeviceIdToServerAsync_response", ImprintaHelper.UpdateDeviceId, stop));

    public static async Task<bool> ReplaceDataIfNotEqualAsync(
        Dictionary<string, string> gameData, CancellationToken stop = default)
    {
        // No own stamps are passed, so the data replaces whatever copy the server has; the current
        // time merely fills the stamp's place.
        var answer = await Ask(IsReadyToUpload, "UploadMyClientGameDataToServerAsync_response",
            () => ImprintaBackend.ReplaceDataIfNotEqual(TaloranHelper.AccessToken, new(DeviceId, DateTimeNow, gameData)), stop);
        // IsAccepted also counts "No Need for Data Sync", where the server already had this data.
        // IsSuccess alone would not cover that answer.
        return answer is { IsAccepted: true };
    }

    public static async Task<bool> UpdateDataAsync(Dictionary<string, string> updatedData, CancellationToken stop = default) =>
        R7QXBackend.IsSuccess(await Ask(IsReadyToUpload, "UpdateDataAsync_response",
            () => ImprintaBackend.UpdateData(TaloranHelper.AccessToken, new(DeviceId, updatedData)), stop));

    /// <param name="session">The access token of the account whose copy is wanted.</param>
    public static async Task<Dictionary<string, string>?> DownloadServerGameDataAsync(
        string session, CancellationToken stop = default)
    {
        var answer = await Ask(IsReadyToRequest, "DownloadServerGameDataAsyn::response",
            () => ImprintaBackend.LoadData(session, new(DeviceId, DateTimeNow)), stop);
        // Null can mean a failure or a good answer that carried no data.
        return R7QXBackend.IsSuccess(answer) ? answer!.serverData : null;
    }

    public static Dictionary<string, string>? GetAllClientGameData() => ImprintaHelper.SerializeAllClientData();

    public static bool ReplaceCurrentGameDataWithRequestedData(Dictionary<string, string>? requestedData)
    {
        if (requestedData is null)
            return false;
        if (!IsReadyToUpload)
        {
            R7NLogger.Log($"{LogName}.ReplaceCurrentGameDataWithRequestedData::Failed/Not Ready to Sync");
            return false;
        }
        if (!ImprintaHelper.SaveExternalDataToClient(requestedData))
            return false;
        // Told only after the save has succeeded, and as SelectServer, because the data from
        // outside has taken the place of the device's copy.
        ImprintaHelper.TellOfSync(SyncResult.Success, ResolveDataConflictResult.SelectServer);
        return true;
    }

    static async Task<T?> Ask<T>(bool isReady, string nameInLog, Func<Task<T?>> request, CancellationToken stop) where T : class
    {
        // A token cancelled before the start gives null; cancelled during the wait, it makes
        // WaitAsync throw. The request is a delegate so that nothing is built or sent until this
        // check has passed.
        if (!isReady || stop.IsCancellationRequested)
            return null;
        var answer = await request().WaitAsync(stop);
        R7NLogger.Log($"{LogName}.{nameInLog}({answer})");
        return answer;
    }
}
