/*
 * Posts the cloud save's requests and turns the answers into typed results. Each public method
 * picks a path and a request type, gets its headers from Header and leaves the rest to
 * CallRestApi. The two uploads that carry snapshot maps go as packed forms, the others as JSON. No
 * state is kept here: the caller passes the token and the stamps each time.
 */
using System.Runtime.CompilerServices;
using Cellora.Account;
using Cellora.Net;

namespace Cellora.CloudSave;

/// <summary>The cloud save's requests. Each ends with the answer, good or bad, or after any failure with nothing.</summary>
[Guarded(GuardFamily.Platform)]
static partial class ImprintaBackend
{
    const string LogName = "Imprinta :: Backend ::";

    /// <param name="userId">Whose copy is asked for: not this device's account while two accounts are compared.</param>
    public static Task<LoadDataResult?> LoadDataIfNotEqual(string? userId, string? accessToken, LoadDataIfNotEqualParam param)
    {
        var header = Header(ApiRequestType.Json, accessToken);
        // The id goes into the headers, not the body, because the account asked about may differ
        // from the one that this device uses.
        header.SetUserId(userId);
        return CallRestApi<LoadDataResult>("/LoadDataIfNotEqual", "LoadDataIfNotEqualParam", param, header);
    }

    public static Task<LoadDataResult?> LoadData(string? accessToken, LoadDataParam param) =>
        CallRestApi<LoadDataResult>("/LoadData", "LoadDataParam", param, Header(ApiRequestType.Json, accessToken));

    public static Task<ReplaceDataIfNotEqualResult?> ReplaceDataIfNotEqual(
        string? accessToken, ReplaceDataIfNotEqualParam param) => CallRestApi<ReplaceDataIfNotEqualResult>(
        "/ReplaceDataIfNotEqual", "ReplaceDataIfNotEqual", param, Header(ApiRequestType.Gzip, accessToken));

    public static Task<UpdateDataResult?> UpdateData(string? accessToken, UpdateDataParam param) =>
        CallRestApi<UpdateDataResult>("/UpdateData", "UpdateData", param, Header(ApiRequestType.Gzip, accessToken));

    public static Task<UpdateDeviceIdResult?> UpdateDeviceId(string? accessToken, UpdateDeviceIdParam param) =>
        CallRestApi<UpdateDeviceIdResult>("/UpdateDeviceId", "UpdateDevicId", param, Header(ApiRequestType.Json, accessToken));

    /// <summary>
    /// The compiler fills in operation with the calling method's name, so a missing token is
    /// reported as, for example, "Backend.LoadData accessToken ...".
    /// </summary>
    static BackendHeaderHandler Header(ApiRequestType type, string? accessToken, [CallerMemberName] string operation = "")
    {
        Assertion.Check(!string.IsNullOrEmpty(accessToken), $"Backend.{operation} accessToken instance is null or empty");
        return new(type, accessToken);
    }

    static async Task<T?> CallRestApi<T>(string path, string nameInLog, object param, BackendHeaderHandler header)
        where T : R7QXResponse
    {
        // Without an address, or when the record gives no body, the result is null and no request
        // goes out.
        if (ImprintaConfig.Url is not { Length: > 0 } root
            || (header.UseGzip ? param.ToUriString() : Json.Write(param)) is not { } body)
            return null;

        R7NLogger.Log($"{LogName} {nameInLog} param : {body}");
        var apiUrl = root + path;
        // UseGzip also chose the body's format and the content headers, so all three must keep
        // following the same flag; a packed post of JSON text would contradict its headers.
        var (error, text) = header.UseGzip
            ? await WebRequestHelper.PostForGzip(apiUrl, body, ImprintaConfig.TimeOutSec, header.Headers)
            : await WebRequestHelper.Post(apiUrl, body, ImprintaConfig.TimeOutSec, header.Headers);
        R7NLogger.Log($"{LogName} apiUrl : {apiUrl}");
        R7NLogger.Log($"{LogName} resultStr : {text}");
        R7NLogger.Log($"{LogName} error text : {error.text}");
        // The text is parsed only once Validate accepts the answer. A rejected answer becomes
        // null, which callers can't tell from a request that was never sent.
        return BackendAnswer.Validate(LogName, error, text)
            ? BackendAnswer.Parse<T>(text, reason => Assertion.Check(false, $"{apiUrl}::fail deserialize : {reason}"))
            : null;
    }
}
