/*
 * Connects CommonDBPrefs with the key-value service through events: a finished login, a finished
 * cloud sync and a local save. SyncVerdict decides after the first two whether values move; a save
 * sends only its changed entries. Requests all pass through Call, which waits for Taloran and
 * turns an unsuccessful answer into null. AfterAssembliesLoaded has to run before those events, or
 * nothing here reacts to them.
 */
using Cellora.Account;

namespace Cellora.CloudSave;

/// <summary>Lets the named values follow the cloud save: the side that has won there wins here. Sends what is saved.</summary>
[Guarded(GuardFamily.Platform)]
static class CommonDBHelper
{
    const string LogName = "CommonDBHelper";

    static bool IsOff => CommonDBConfig.Url == "";

    public static void AfterAssembliesLoaded()
    {
        TaloranHelper.OnCompleteInit += static (_, _) => OnCompleteInitTaloran().Forget();
        ImprintaHelper.OnCompleteDataSync += static (result, choice) => OnCompleteDataSync(result, choice).Forget();
        CommonDBPrefs.OnSave += static request => OnSaveCommonDBPrefs(request).Forget();
    }

    static async Task OnCompleteInitTaloran()
    {
        if (IsOff)
            return;
        if (!CommonDBPrefs.IsReady) // what has been set since an earlier login is only in memory
            CommonDBPrefs.Init(ConfigManager.TargetEnvironment);
        // With no winner this returns before SetReady, so IsReady stays as it was.
        if (SyncVerdict.AfterLogin(LogName) == SyncVerdict.Winner.Nobody)
            return;
        await UploadLocalData();
        CommonDBPrefs.SetReady();
    }

    static async Task OnCompleteDataSync(SyncResult result, ResolveDataConflictResult choice)
    {
        if (IsOff)
            return;
        await (SyncVerdict.AfterSync(LogName, result, choice) switch
        {
            SyncVerdict.Winner.Device => UploadLocalData(),
            SyncVerdict.Winner.Server => DownloadServerData(),
            _ => Task.CompletedTask,
        });
        // Reached even if the request failed, since Call reports that as null, and also when
        // nobody won.
        CommonDBPrefs.SetReady();
    }

    static async Task OnSaveCommonDBPrefs(CommonDBBackend.UpdateRequest request)
    {
        // Save has already cleared the dirty keys, so a failure must mark them again. If 3 was
        // sent and the key became 5 meanwhile, the next save sends 5.
        if (IsOff || await Call("Update", key => CommonDBBackend.Update(key, request)) is null)
            CommonDBPrefs.RestoreDirty(request);
    }

    static async Task DownloadServerData()
    {
        const string name = "Read(DownloadServerData)";
        var answer = await Call(name, CommonDBBackend.Read);
        if (answer is { common: { } common })
            CommonDBPrefs.ReplaceDataSet(common);
        else if (answer != null)
            R7NLogger.Log($"{LogName} :: {name} fail. the answer has no record");
    }

    /// <summary>
    /// The lambda runs only once Taloran is ready, so the whole record is taken as it stands then.
    /// </summary>
    static async Task UploadLocalData() =>
        await Call("Replace(UploadLocalData)", static key => CommonDBBackend.Replace(key, CommonDBPrefs.ToReplaceRequest()));

    /// <returns>The answer, if it is a success.</returns>
    static async Task<CommonDBBackend.Response?> Call(string name, Func<string?, Task<CommonDBBackend.Response?>> request)
    {
        if (!await TaloranHelper.WaitReady())
        {
            R7NLogger.Log($"{LogName} :: {name} fail. because Taloran is not ready");
            return null;
        }
        var answer = await request(TaloranHelper.AccessToken);
        if (R7QXBackend.IsSuccess(answer))
            return answer;
        R7NLogger.Log($"{LogName} :: {name} fail. result : {answer?.result ?? "response is null"}");
        return null;
    }
}
