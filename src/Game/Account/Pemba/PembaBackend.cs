/*
 * Posts requests about players' purchases to the configured service and turns the replies into
 * typed answers. Each public method only pairs a request record with a path and an answer type;
 * CallRestApi builds the address, writes the JSON, sends it, and has BackendAnswer check and parse
 * the reply. Nothing is kept between calls. An answer that isn't null may still be a refusal, so
 * PembaHelper tests it with R7QXBackend.IsSuccess.
 */
using Cellora.Net;

namespace Cellora.Account;

/// <summary>
/// The requests of the paying players' record. Each ends with the answer, good or bad, or after any failure with nothing.
/// </summary>
[Guarded(GuardFamily.Background)]
static class PembaBackend
{
    const string LogName = "Pemba :: Backend ::";

    public static Task<UserResponse?> Create(string? accessToken, CreateRequest request) =>
        CallRestApi<UserResponse>(accessToken, "/Create", request);

    public static Task<UserResponse?> UpdateSocial(string? accessToken, UpdateSocialRequest request) =>
        CallRestApi<UserResponse>(accessToken, "/UpdateSocial", request);

    public static Task<UserResponse?> UpdatePurchase(string? accessToken, UpdatePurchaseRequest request) =>
        CallRestApi<UserResponse>(accessToken, "/UpdatePurchase", request);

    public static Task<ReadResponse?> Read(string? accessToken, ReadRequest request) =>
        CallRestApi<ReadResponse>(accessToken, "/Read", request);

    public static Task<ReadAllResponse?> ReadAll(string? accessToken, ReadAllRequest request) =>
        CallRestApi<ReadAllResponse>(accessToken, "/ReadAll", request);

    public static Task<UserResponse?> Replace(string? accessToken, ReplaceRequest request) =>
        CallRestApi<UserResponse>(accessToken, "/Replace", request);

    static async Task<T?> CallRestApi<T>(string? accessToken, string path, object request) where T : R7QXResponse
    {
        // A null or empty address ends the call before anything is sent, and the caller sees the
        // same null as after a failed request.
        if (PembaConfig.Url is not { Length: > 0 } root)
            return null;

        // The path brings its own slash: the root, "/user" and "/Read" give an address that ends
        // in "/user/Read", so the configured root must not end with a slash.
        var (apiUrl, body) = ($"{root}/user{path}", Json.Write(request));
        var (error, text) =
            await WebRequestHelper.Post(apiUrl, body, PembaConfig.TimeOutSec, new BackendRequestHeader(accessToken).Headers);
        R7NLogger.Log($"{LogName} apiUrl : {apiUrl}");
        R7NLogger.Log($"{LogName} requestJsonStr : {body}");
        if (!BackendAnswer.Validate(LogName, error, text))
            return null;
        R7NLogger.Log($"{LogName} resultStr : {text}");
        // The reason for a text that can't be parsed goes to Assertion.Check together with the
        // address, since a null answer can't carry it.
        return BackendAnswer.Parse<T>(text, reason => Assertion.Check(false, $"{apiUrl} ::fail deserialize : {reason}"));
    }

    public sealed record CreateRequest(string repoId);

    public sealed record UpdateSocialRequest(string repoId, string? socialId);

    /// <param name="purchaseSum">The price as the catalogue writes it.</param>
    public sealed record UpdatePurchaseRequest(string repoId, string purchaseItem, string purchaseSum);

    public sealed record ReadRequest(string repoId, string socialId);

    public sealed record ReadAllRequest(string? socialId);

    public sealed record ReplaceRequest(string repoId, PembaData newData);

    public sealed class UserResponse : R7QXResponse
    {
        public PembaData? user;
    }

    /// <summary>A record for each account that the social login has had.</summary>
    public sealed class ReadResponse : R7QXResponse
    {
        /// <summary>
        /// An array under the name that holds a single record in UserResponse, so the two answer
        /// types can't stand in for each other.
        /// </summary>
        public PembaData[]? user;
    }

    public sealed class ReadAllResponse : R7QXResponse
    {
        public Dictionary<string, float>? response;
    }
}
