using System.Text.Json;
using Cellora.Net;

namespace Cellora.Account;

/// <summary>
/// Posts JSON to a backend service and turns whatever happens into a result. Bodies and headers are never logged.
/// </summary>
/// <remarks>It catches for itself: the guard would answer with an empty result, which reads as a success.</remarks>
sealed class R7QXBackend
{
    public const string SuccessResult = "success";

    readonly InternalLogger logger;
    readonly float timeoutSec;
    readonly JsonSerializerOptions? setting;
    string? toldTrouble;

    public R7QXBackend(string name, float timeoutSec, JsonSerializerOptions? setting = null)
    {
        (logger, this.timeoutSec, this.setting) = (new(name), timeoutSec, setting);
        logger.Log(FormattableString.Invariant($"R7QXBackend::Initialized/timeoutSec:{timeoutSec}"));
    }

    public static bool IsSuccess(R7QXResponse? response) => response?.result == SuccessResult;

    /// <param name="request">Nothing, or the empty text, for a call without a body.</param>
    public async Task<Result<T>> CallRestApi<T>(string apiUrl, object? request, string? accessToken = null) where T : R7QXResponse
    {
        try
        {
            logger.Log($"CallRestApi::Called/url:{apiUrl}");
            var body = request is null or "" ? "" : Json.Write(request, setting);
            var (error, text) =
                await WebRequestHelper.Post(apiUrl, body, timeoutSec, new BackendRequestHeader(accessToken).Headers);
            logger.Log($"CallRestApi::Respond/url:{apiUrl}");
            return FailureOf(apiUrl, error, text) is { } failure ? new(failure) : Read<T>(text!);
        }
        catch (Exception exception)
        {
            return new(Fail(ErrorCode.InternalError, exception.Message, "Exception"));
        }
    }

    /// <summary>Whether the account service answers. One that doesn't is no error: the answer is false.</summary>
    public async Task<Result<bool>> CheckNetwork(float timeoutSec)
    {
        try
        {
            if (TaloranConfig.LoginUrl is not { Length: > 0 } address)
                return new(ErrorCode.InvalidInput, "login url is empty", false);

            var (error, _) = await WebRequestHelper.Head(address, timeoutSec);
            if (error.isServiceUnavailable)
                return new(ErrorCode.ServiceUnavailable, WebRequestHelper.SERVICE_UNAVAILABLE, false);
            TellTrouble(error.text);
            return new(error is { isNetworkError: false, isHttpError: false, text: null or "" });
        }
        catch (Exception exception)
        {
            return new(ErrorCode.InternalError, exception.Message, false);
        }
    }

    /// <summary>
    /// Players only read "Check your network", and the owner of a server has to know why: an old certificate, a wrong path. It is
    /// told once, not at each try.
    /// </summary>
    void TellTrouble(string? trouble)
    {
        if (!string.IsNullOrEmpty(trouble) && trouble != toldTrouble)
            logger.LogError($"The server can't be reached: {trouble}");
        toldTrouble = trouble;
    }

    Result? FailureOf(string apiUrl, WebRequestError error, string? text)
    {
        if (error.isServiceUnavailable)
        {
            logger.Log($"CallRestApi::ServiceUnavailable/url:{apiUrl}");
            return new(ErrorCode.ServiceUnavailable, WebRequestHelper.SERVICE_UNAVAILABLE);
        }
        if (ResponseMessages.IsSessionExpired(error, text))
        {
            TaloranHelper.SetSessionExpire();
            return Fail(ErrorCode.SessionExpired, "session expired");
        }
        if (!string.IsNullOrEmpty(error.text))
        {
            // Only the server's own refusal comes with a text here, so no password is quoted.
            logger.LogError($"CallRestApi::NetworkError/error:{error.text}/resultStr:{text}");
            return new(ErrorCode.NetworkError, error.text);
        }
        return string.IsNullOrEmpty(text) ? Fail(ErrorCode.NetworkError, "result is empty") : null;
    }

    Result<T> Read<T>(string text) where T : R7QXResponse
    {
        if (!JsonValidator.Validate(text))
            return new(Fail(ErrorCode.DeserializeFailed, "json is invalid"));
        try
        {
            var response = Json.Read<T>(text, setting)!;
            return IsSuccess(response) ? new(response) : new(ErrorCode.ServerError, response.reason, response);
        }
        catch (JsonException exception)
        {
            return new(Fail(ErrorCode.DeserializeFailed, exception.Message, alert: true));
        }
    }

    Result Fail(ErrorCode error, string message, string? kind = null, bool alert = false)
    {
        logger.LogError($"CallRestApi::{kind ?? error.ToString()}/error:{message}", alert);
        return new(error, message);
    }
}
