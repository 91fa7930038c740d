/*
 * Lets code with its own sign-in link a social id, find its owner, log in and take over an
 * account. The requests share one path: CanAsk turns down calls that can't work, and Answer waits
 * for the reply or the cancellation. Finding or logging in only returns a LoginInfo; the game
 * changes accounts when that is passed to ReplaceCurrentUserInfoWithRequestedInfo.
 */
namespace Cellora.Account;

/// <summary>The account for code that has a sign-in of its own. Every failure ends in false or nothing.</summary>
/// <remarks>Cancelling ends the wait only; the request goes on.</remarks>
[Guarded(GuardFamily.Network)]
static class TaloranBaseExtern
{
    /// <param name="socialToken">The proof that the id is the player's.</param>
    public static async Task<bool> LinkSocialInfoToServerAsync(
        string socialType, string socialId, string socialToken, CancellationToken token)
    {
        if (!CanAsk(token, socialId))
            return false;
        var link = TaloranBackend.LinkSocialId(TaloranHelper.AccessToken, new(socialType, socialId, "", socialToken));
        return await Answer(link, token) != null;
    }

    /// <summary>The account that owns a social id, logged in.</summary>
    public static async Task<LoginInfo?> GetLinkedSocialInfoAsync(
        string socialType, string socialId, string socialToken, CancellationToken token)
    {
        if (!CanAsk(token, socialId))
            return null;
        var owner =
            await Answer(TaloranBackend.GetSocialId(TaloranHelper.AccessToken, new(socialType, socialId, socialToken)), token);
        // The lookup yields only an id and a password, so a login must follow to get the access
        // token. The same token can cancel either step.
        return owner == null ? null : await LoginWithRequestedInfoAsync(owner.userId, owner.password, token);
    }

    /// <summary>The current account stays what it is.</summary>
    public static async Task<LoginInfo?> LoginWithRequestedInfoAsync(string? userId, string? password, CancellationToken token)
    {
        if (!CanAsk(token, userId, password))
            return null;
        var login = await Answer(TaloranBackend.Login(new(userId, password)), token);
        return login == null ? null : new() { userId = userId!, password = password!, accessToken = login.accessToken ?? "" };
    }

    public static bool ReplaceCurrentUserInfoWithRequestedInfo(LoginInfo? info)
    {
        // Also turns down null, the blank LoginInfo that GetCurrentLoginInfo gives without an
        // account, and a login whose reply had no access token, which arrives here as an empty
        // text.
        if (info is not { userId.Length: > 0, password.Length: > 0, accessToken.Length: > 0 })
            return false;
        TaloranHelper.Replace(new(info.userId, info.password), info.accessToken);
        return true;
    }

    public static LoginInfo GetCurrentLoginInfo() => TaloranHelper.Info is { } info
        ? new() { userId = info.userId, password = info.password, accessToken = TaloranHelper.AccessToken ?? "" }
        : new();

    static bool CanAsk(CancellationToken token, params string?[] needed) =>
        !needed.Any(string.IsNullOrEmpty) && !token.IsCancellationRequested && TaloranHelper.IsReady;

    static async Task<T?> Answer<T>(Task<Result<T>> call, CancellationToken token) where T : R7QXResponse
    {
        // The condition watches the token itself, so the wait gets none: a cancellation ends the
        // loop and becomes the null below.
        await Frames.Until(() => call.IsCompleted || token.IsCancellationRequested, CancellationToken.None);
        // Cancellation is checked first, so a reply that came in by the same moment is dropped.
        if (!token.IsCancellationRequested)
            return await call is { Error: ErrorCode.None } result ? result.Data : null;

        R7NLogger.LogWarning("A request of the account was cancelled.");
        return null;
    }

    public sealed class LoginInfo
    {
        public string userId = "";
        public string password = "";
        public string accessToken = "";

        /// <summary>
        /// Leaves out the password and the access token, so that logging the object doesn't show
        /// them.
        /// </summary>
        public override string ToString() => $"userId:{userId}";
    }
}
