using Cellora.Account;

namespace Cellora.Teams;

/// <summary>How every team screen goes to the server, and what it says when that fails.</summary>
static class TeamCalls
{
    public const string LockText = "Loading...";
    public const string UnstableText = "The network is unstable.\nPlease try again in a while.";
    public const string FullText = "This team is full";

    /// <summary>Tells the player, if so.</summary>
    public static bool StopsForMaintenance()
    {
        if (!TaloranHelper.IsServiceUnavailable)
            return false;
        TaloranHelper.ShowServiceUnavailableAlert().Forget();
        return true;
    }

    /// <summary>Nothing can be clicked until the answer is there.</summary>
    public static async Task<T> Locked<T>(Task<T> call)
    {
        using (new ScreenMultiLock(LockText))
            return await call;
    }

    /// <summary>For a call whose refusals have no words of their own.</summary>
    public static async Task<bool> Succeeds(Task<DBResult> call)
    {
        var result = await Locked(call);
        Tell(result.error);
        return result.IsSuccess;
    }

    /// <summary>
    /// A refusal may mean that the player was demoted, kicked out, or has left in another game; silence, that it was done all the
    /// same. So the screens follow.
    /// </summary>
    /// <param name="code">A server that does not answer gives the unknown error.</param>
    /// <param name="words">Without them only a failure of the network is shown.</param>
    public static void Tell(DBErrorCode code, string? words = null)
    {
        if (code == DBErrorCode.None)
            return;
        if (code is DBErrorCode.NoAuthority or DBErrorCode.NotExistUserID or DBErrorCode.NotExistTeamID
            or DBErrorCode.UnknownError)
            TeamDBController.Instance.UpdateMyInfoAsync().Forget();
        if ((words ?? (code is DBErrorCode.TransactionFail or DBErrorCode.UnknownError ? UnstableText : null)) is { } message)
            MessageBoxAnim.Show(message);
        Debugger.Verbose(code.ToString());
    }
}
