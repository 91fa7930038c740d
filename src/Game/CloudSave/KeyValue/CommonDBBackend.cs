/*
 * Posts JSON to the key-value service and turns what comes back into a Response. The public
 * requests differ only in path and body; a shared private method adds the headers, waits for the
 * reply and checks it before parsing. No state is kept between calls, and whether an answer means
 * success is left to CommonDBHelper, which tests it with R7QXBackend.IsSuccess.
 */
using Cellora.Account;
using Cellora.Net;

namespace Cellora.CloudSave;

/// <summary>
/// The key-value service's requests. Each ends with the answer, good or bad, or after any failure with nothing. Its key is the
/// account's access token.
/// </summary>
[Guarded(GuardFamily.Platform)]
static class CommonDBBackend
{
    const string LogName = "CommonDB :: Backend ::";

    public static Task<Response?> Create(string? apiKey) => CallRestApi(apiKey, "/Create", "");

    public static Task<Response?> Read(string? apiKey) => CallRestApi(apiKey, "/Read", "");

    public static Task<Response?> Update(string? apiKey, UpdateRequest request) =>
        CallRestApi(apiKey, "/Update", Json.Write(request));

    /// <summary>
    /// The body is written before anything is awaited, so values set while the request is under way
    /// are not in it.
    /// </summary>
    public static Task<Response?> Replace(string? apiKey, ReplaceRequest request) =>
        CallRestApi(apiKey, "/Replace", Json.Write(request));

    static async Task<Response?> CallRestApi(string? apiKey, string path, string body)
    {
        // A null or empty address sends nothing and gives the same null as a failed request.
        if (CommonDBConfig.Url is not { Length: > 0 } root)
            return null;

        Assertion.Check(!string.IsNullOrEmpty(apiKey), $"{LogName} SetHeader : value is null or empty");
        var headers = new Dictionary<string, string> { ["Content-Type"] = "application/json", ["apiKey"] = apiKey ?? "" };
        var apiUrl = root + path;
        var (error, text) = await WebRequestHelper.Post(apiUrl, body, CommonDBConfig.TimeOutSec, headers);
        R7NLogger.Log($"{LogName} apiUrl : {apiUrl}");
        R7NLogger.Log($"{LogName} requestJsonStr : {body}");
        // Only a text that passes Validate is parsed; the callback just logs why parsing failed.
        return BackendAnswer.Validate(LogName, error, text)
            ? BackendAnswer.Parse<Response>(text, reason => R7NLogger.Log($"{apiUrl} ::fail deserialize : {reason}"))
            : null;
    }

    /// <summary>Only the entries that have changed.</summary>
    public sealed record UpdateRequest(
        Dictionary<string, int> intDataMap, Dictionary<string, float> floatDataMap, Dictionary<string, string> stringDataMap);

    /// <summary>The whole record.</summary>
    public sealed record ReplaceRequest(
        Dictionary<string, int> intDataMap, Dictionary<string, float> floatDataMap, Dictionary<string, string> stringDataMap);

    /// <summary>An account's record as the server holds it.</summary>
    public sealed class Common
    {
        public string? userId;
        /// <summary>
        /// A map may be missing; CommonDBData.Replace then puts an empty one in its place.
        /// </summary>
        public Dictionary<string, int>? intDataMap;
        public Dictionary<string, float>? floatDataMap;
        public Dictionary<string, string>? stringDataMap;
    }

    public sealed class Response : R7QXResponse
    {
        public Common? common;
    }
}
