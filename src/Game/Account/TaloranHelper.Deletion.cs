using Cellora.Analytics;
using Cellora.Net;

namespace Cellora.Account;

// The end of an account. The device is wiped at the next start, when nothing holds the old data in memory any more.
partial class TaloranHelper
{
    public const string DeletedByPlayerKey = "ACCOUNT_DELETED";

    /// <summary>Below the player's folder: copies of what the services have sent. They go with the account.</summary>
    public const string CacheDirectory = "r7nplatform/caches/";

    const string WipeKey = "ACCOUNT_DELETED_BY_TALORAN";
    const string WipedCredentialsKey = "ACCOUNT_DELETED_CREDENTIALS";

    /// <summary>Deletes the account on the server, after a fresh sign-in if it has one. The device stays as it is.</summary>
    /// <seealso cref="WipeAtNextStart"/>
    [Guarded(GuardFamily.Platform)]
    public static async Task<ErrorReason> DeleteUser()
    {
        R7NLogger.Log($"TaloranHelper.DeleteUser type:{LoggedInType}");
        var outcome = new ErrorReason(false, "");
        using var report = new DisposeGuard(end: () =>
        {
            if (!outcome.IsOk)
                AnalyticsHelper.LogAccountDeleteFailed(outcome.Reason);
        });
        outcome = IsReady ? await DeleteUserInternal(GetLoginBridge(LoggedInType)) : new(false, "Not Logined");
        return outcome;
    }

    /// <summary>Remembers whose credentials are to go, since the next start may be with another server.</summary>
    /// <param name="mark">Says who has ended the account: the server, unless it is <see cref="DeletedByPlayerKey"/>.</param>
    public static void WipeAtNextStart(string mark = WipeKey)
    {
        Preferences.Set(WipedCredentialsKey, CredentialStore.FileName);
        Preferences.Set(mark, 1);
        Preferences.Save();
    }

    /// <summary>Before anybody reads a preference. The mark goes last, so a wipe that is cut short is done again.</summary>
    [Guarded(GuardFamily.Platform)]
    public static void CheckAccountDeletion()
    {
        var isDeleted = Preferences.GetInt(WipeKey) != 0 || Preferences.GetInt(DeletedByPlayerKey) != 0;
        if (!isDeleted && !AccountRemains.Any)
            return;

        Preferences.InOneSave(() =>
        {
            var files = isDeleted
                ? AccountRemains.Of(Preferences.GetText(WipedCredentialsKey, CredentialStore.FileName))
                : AccountRemains.FromLastStart();
            if (isDeleted)
            {
                info = null;
                Preferences.DeleteAll();
            }
            AccountRemains.Remove(files);
        });
        Preferences.Close(); // its journal still has the old values
    }

    static async Task<ErrorReason> DeleteUserInternal(LoginBridge? loginBridge)
    {
        R7NLogger.Log("TaloranHelper.DeleteUserInternal");
        try
        {
            if (loginBridge != null && !await LogInAgain(loginBridge))
                return new(false, "Login Failed");
            if (await TaloranBackend.DeleteId(AccessToken) is { Error: not ErrorCode.None } refusal && !await IsDeletedDespite(refusal))
                return new(false, $"DeleteId fail. {refusal}");

            R7NLogger.Log($"TaloranHelper.DeleteUserAsync. userid: {UserId}");
            R7NLogger.Log($"TaloranHelper.DeleteUserAsync success. userid: {UserId}");
            return ErrorReason.Ok;
        }
        catch (Exception exception) // the player is shown the reason
        {
            R7NLogger.LogWarning($"TaloranHelper.DeleteUser failed exception {exception}.");
            var causes =
                (exception as AggregateException)?.InnerExceptions.Select(cause => $"{cause.GetType().Name}. {cause.Message}\n");
            return new(false, exception.Message + string.Concat(causes ?? []));
        }
    }

    /// <summary>The server may have done it, and only its answer been lost. A silent one isn't waited for twice.</summary>
    static async Task<bool> IsDeletedDespite(Result failure) =>
        failure is { Error: ErrorCode.NetworkError, Message: not WebRequestHelper.TIME_OUT } && Info is { } account
        && await TaloranBackend.Login(new(account.userId, account.password)) is { Data.result: "deleted" };

    static Task<bool> LogInAgain(LoginBridge bridge)
    {
        R7NLogger.Log("TaloranHelper.DeleteUserInternal. Relogin");
        if (bridge.Type == LoginBridge.TYPE.APPLE) // it would answer from its record, and the player must really sign in
            bridge.Reset();
        var login = AttemptBridgeLogin(bridge);
        R7NLogger.Log("TaloranHelper.DeleteUser. Relogin Done");
        return login;
    }

    static async Task HandleLoginBan()
    {
        R7NLogger.Log("TaloranHelper.HandleLoginBan: LoginBan detected. cleanup account.");
        if (await TaloranBackend.DeleteId(AccessToken) is { Error: not ErrorCode.None } refusal)
            R7NLogger.LogWarning($"TaloranHelper.HandleLoginBan: DeleteId fail. {refusal}");
        if (IsSocialLoggedIn)
            await SocialLogout();
        WipeAtNextStart();
        await ShowLoginBanAlert();
        App.Quit();
    }

    static async Task HandleDeletedAccount()
    {
        WipeAtNextStart();
        await ShowAccountDeletedAlert();
        App.Quit();
    }
}
