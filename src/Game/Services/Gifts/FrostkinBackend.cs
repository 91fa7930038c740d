/*
 * Posts each inbox call as JSON and reads the reply into a type based on R7QXResponse. LoadItems,
 * ReceiveItems and ReceiveMultipleItems all pass through CallRestApi, which logs the exchange,
 * checks and parses the text, and then looks for an expired session. Null stands for a missing
 * address, an unreadable answer or an expired session; a refusal by the server can come back as an
 * answer, which callers judge with IsAccepted.
 */
using System.Text.Json;
using Cellora.Account;
using Cellora.Net;

namespace Cellora.Services;

/// <summary>The calls of the gift inbox. Each gives nothing where no answer came that could be read.</summary>
[Guarded(GuardFamily.Platform)]
static class FrostkinBackend
{
    const string Name = "Frostkin :: Backend";

    /// <summary>
    /// The method's own name becomes the last part of the address, so renaming it changes the
    /// request.
    /// </summary>
    public static Task<LoadItemsResult?> LoadItems(string? accessToken) =>
        CallRestApi<LoadItemsResult>(nameof(LoadItems), accessToken, null);

    public static Task<R7QXResponse?> ReceiveItems(string? accessToken, ReceiveItemsParam param) =>
        CallRestApi<R7QXResponse>(nameof(ReceiveItems), accessToken, param);

    public static Task<R7QXResponse?> ReceiveMultipleItems(string? accessToken, ReceiveMultipleItemsParam param) =>
        CallRestApi<R7QXResponse>(nameof(ReceiveMultipleItems), accessToken, param);

    /// <summary>Unlike the other services, this one may leave its result out when all is well.</summary>
    public static bool IsAccepted(R7QXResponse? answer) => answer is { result: not "failure" };

    static async Task<T?> CallRestApi<T>(string call, string? accessToken, object? param) where T : R7QXResponse
    {
        if (FrostkinConfig.Url is not { Length: > 0 } root)
            return null;
        var (apiUrl, body) = ($"{root}/{call}", param == null ? "" : Json.Write(param));
        R7NLogger.Log(param == null ? $"{Name} :: {call}" : $"{Name} :: {call} param : {body}");
        Assertion.Check(!string.IsNullOrEmpty(accessToken), $"Backend.{call} accessToken instance is null or empty");
        var (error, text) =
            await WebRequestHelper.Post(apiUrl, body, FrostkinConfig.TimeOutSec, new BackendRequestHeader(accessToken).Headers);
        R7NLogger.Log($"{Name} :: apiUrl : {apiUrl}");
        R7NLogger.Log($"{Name} :: error text : {error.text}");
        R7NLogger.Log($"{Name} :: resultStr : {text}");

        var answer = IsReadable(error, text) ? Read<T>(apiUrl, text!) : null;
        var listsGifts = answer is LoadItemsResult { items: not null } && IsAccepted(answer); // their messages may say anything
        // An accepted list of gifts skips the expiry check, because a gift's message could contain
        // words that look like an expired session. Other replies are checked even when they were
        // parsed, and an expired one is dropped.
        if (listsGifts || !ResponseMessages.IsSessionExpired(error, text))
            return answer;
        R7NLogger.Log("Session Expired !!");
        TaloranHelper.SetSessionExpire();
        return null;
    }

    /// <summary>
    /// An error text rules the reply out even if a body came with it. A true also means that the
    /// text isn't null, which the caller relies on.
    /// </summary>
    static bool IsReadable(WebRequestError error, string? text)
    {
        if (!string.IsNullOrWhiteSpace(error.text))
            R7NLogger.Log($"{Name} :: error.text : {error.text}");
        else if (string.IsNullOrWhiteSpace(text))
            R7NLogger.Log($"{Name} :: resultStr is null or white space");
        else
            return JsonValidator.Validate(text);
        return false;
    }

    static T? Read<T>(string apiUrl, string text) where T : R7QXResponse
    {
        try
        {
            return Json.Read<T>(text);
        }
        catch (JsonException exception)
        {
            // Valid JSON can still have the wrong shape for T, and that ends here as null. Other
            // exceptions pass through.
            Assertion.Check(false, $"{apiUrl}::fail deserialize : {exception.Message}");
            return null;
        }
    }

    public sealed class ReceiveItemsParam
    {
        public string? itemId;
    }

    public sealed class ReceiveMultipleItemsParam
    {
        public string?[]? itemIds;
    }

    public sealed class LoadItemsResult : R7QXResponse
    {
        /// <summary>
        /// Null and empty differ for the caller: ShowDefaultReceiveItemsPopup reports null as
        /// LoadItemFail and an empty array as Empty.
        /// </summary>
        public ItemInfo[]? items;
    }
}
