/*
 * Settles a sign-in where two accounts compete. Execute passes both accounts to ImprintaHelper for
 * the decision; ProcessAfterResolve then acts on the result, reading AccountChoice from
 * ImprintaHelper as well, so it belongs after Execute.
 */
using Cellora.Account;

namespace Cellora.CloudSave;

/// <summary>Chooses between two accounts by their progress, and lets the data follow the account that was chosen.</summary>
[Guarded(GuardFamily.Platform)]
[SendInterface(typeof(IDuplicateLoginResolver))]
sealed class DuplicateLoginResolver : IDuplicateLoginResolver
{
    public int ExecuteOrder => 100;

    public bool IsReadyToResolve => ImprintaHelper.IsReadyToResolveDuplicateLogin();

    public bool IsStartingUp => ImprintaHelper.IsResolverStartingUp;

    [Guarded(Failure = ResolveDuplicateLoginResult.Error)]
    public Task<ResolveDuplicateLoginResult> Execute(
        string clientUserId, string clientAccessToken, string serverUserId, string serverAccessToken) =>
        ImprintaHelper.ResolveDuplicateLogin(clientUserId, clientAccessToken, serverUserId, serverAccessToken);

    /// <summary>
    /// The server's copy is taken only if both the result and AccountChoice say SelectServer.
    /// SelectServer with another AccountChoice syncs the account like SelectClient does, and other
    /// results give false.
    /// </summary>
    public async Task<bool> ProcessAfterResolve(ResolveDuplicateLoginResult result) => result switch
    {
        ResolveDuplicateLoginResult.SelectServer when ImprintaHelper.AccountChoice == ResolveDataConflictResult.SelectServer =>
            await TakeServerCopy(),
        ResolveDuplicateLoginResult.SelectClient or ResolveDuplicateLoginResult.SelectServer =>
            await ImprintaHelper.SyncOwnAccount(),
        _ => false,
    };

    static async Task<bool> TakeServerCopy()
    {
        // The device id is sent first; if that fails, the device's data stays untouched. The
        // server's copy is then fetched anew, and saved only if that fetch succeeds.
        var answer = await ImprintaHelper.UpdateDeviceId();
        if (R7QXBackend.IsSuccess(answer))
            return await ImprintaHelper.RefreshTempServerData() && ImprintaHelper.SaveTempServerDataToClient();
        R7NLogger.Log($"DuplicateLoginResolver :: UpdateDeviceId fail : {answer?.ToString() ?? "response is null"}");
        return false;
    }
}
