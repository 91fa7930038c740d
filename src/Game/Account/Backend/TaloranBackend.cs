/*
 * Turns each account operation into a POST through one shared R7QXBackend, and checks the input
 * before anything is sent. The social operations pass through CallSocial, which wants a token and
 * a parameter; everything that is accepted ends in Call, which picks out unusable addresses. A
 * refused request is no exception but a finished task with an error code, so callers only have to
 * read the result.
 */
using Cellora.Net;

namespace Cellora.Account;

/// <summary>The requests of the account service. When they are made is up to <see cref="TaloranHelper"/>.</summary>
static partial class TaloranBackend
{
    const string Name = nameof(TaloranHelper);

    static R7QXBackend? backend;

    /// <summary>
    /// Dropping the backend on a reset makes the next request build a new one, with the timeout
    /// that is configured by then.
    /// </summary>
    static TaloranBackend() => App.Resetting += () => backend = null;

    /// <summary>
    /// The timeout is read when the backend is built, so a later change of TimeOutSec reaches posts
    /// only after a reset. CheckNetwork passes its own value each time.
    /// </summary>
    static R7QXBackend Backend => backend ??= new(Name, TaloranConfig.TimeOutSec);

    /// <param name="timeoutSec">Without it, as long as for any other request.</param>
    public static Task<Result<bool>> CheckNetwork(float? timeoutSec = null) =>
        Backend.CheckNetwork(timeoutSec ?? TaloranConfig.TimeOutSec);

    public static Task<Result<CreateIdResponse>> CreateId() =>
        Call<CreateIdResponse>(TaloranConfig.LoginUrl, "/auth/CreateId", null);

    public static Task<Result<LoginResponse>> Login(LoginParam? param) => param == null
        ? Refuse<LoginResponse>("Login param is null", "param is null")
        : Call<LoginResponse>(TaloranConfig.LoginUrl, "/auth/Login", param);

    public static Task<Result<R7QXResponse>> DeleteId(string? accessToken) => string.IsNullOrEmpty(accessToken)
        ? RefuseWithoutToken<R7QXResponse>(nameof(DeleteId))
        : Call<R7QXResponse>(TaloranConfig.LoginUrl, "/DeleteId", null, accessToken);

    public static Task<Result<GetSocialIdResponse>> GetSocialId(string? accessToken, GetSocialIdParam? param) =>
        CallSocial<GetSocialIdResponse>(nameof(GetSocialId), accessToken, param, "param instance is null");

    public static Task<Result<R7QXResponse>> LinkSocialId(string? accessToken, LinkSocialIdParam? param) =>
        CallSocial<R7QXResponse>(nameof(LinkSocialId), accessToken, param, "param instance is null");

    public static Task<Result<R7QXResponse>> UnlinkSocialId(string? accessToken, UnlinkSocialIdParam? param) =>
        CallSocial<R7QXResponse>(nameof(UnlinkSocialId), accessToken, param, "param is null");

    /// <summary>
    /// The operation is also the path: nameof(GetSocialId) becomes "/GetSocialId", so renaming one
    /// of those public methods changes the address that is called. The token is checked first; if
    /// both are missing, the result speaks of the token.
    /// </summary>
    static Task<Result<T>> CallSocial<T>(string operation, string? accessToken, object? param, string noParam)
        where T : R7QXResponse
    {
        if (string.IsNullOrEmpty(accessToken))
            return RefuseWithoutToken<T>(operation);
        return param == null
            ? Refuse<T>($"{operation} {noParam}", "param is null")
            : Call<T>(TaloranConfig.SocialUrl, $"/{operation}", param, accessToken);
    }

    /// <summary>
    /// Root and path are joined as they stand, so the path brings the slash. Without a token here,
    /// as for Login, BackendRequestHeader still adds the current account's if there is one.
    /// </summary>
    static Task<Result<T>> Call<T>(string root, string path, object? request, string? accessToken = null)
        where T : R7QXResponse =>
        root == "" || !Addresses.MayNamePlayer(root)
            ? Task.FromResult(new Result<T>(ErrorCode.NetworkError, "no address", null))
            : Backend.CallRestApi<T>(root + path, request, accessToken);

    static Task<Result<T>> RefuseWithoutToken<T>(string operation) =>
        Refuse<T>($"{operation} accessToken is null or empty", "accessToken is null or empty");

    static Task<Result<T>> Refuse<T>(string assertion, string message)
    {
        Assertion.Check(false, $"{Name}::Backend.{assertion}");
        return Task.FromResult(new Result<T>(ErrorCode.InvalidInput, message, default));
    }
}
