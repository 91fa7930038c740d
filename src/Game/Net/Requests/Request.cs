/*
 * Builds a NetRequest for a tool's call and sends it without the idle watch, host blocks or stop
 * ids of WebRequestHelper. ConfigureRequest makes the request while the public method is still
 * running, adding and using up the headers left by SetHeader; then CallBack or Answer sends it.
 * CallBack serves the void methods and passes on the text of any answer, whereas Answer serves
 * PostAsync and accepts only a success.
 */
using System.Net;
using System.Text;
using Fields = System.Collections.Generic.IReadOnlyDictionary<string, string>;

namespace Cellora.Net;

/// <summary>
/// Plain calls of three seconds at most, for tools. A callback gets every answer, also an error page, and isn't called without
/// one. Headers that are meant for one host are best handed to its call.
/// </summary>
[Guarded(GuardFamily.Platform)]
static class Request
{
    const float Timeout = 3;
    const string FormType = "application/x-www-form-urlencoded";

    /// <summary>
    /// Shared by all calls of the class and emptied by the next request that is built, so SetHeader
    /// has to come directly before its call.
    /// </summary>
    static readonly Dictionary<string, string> tempHeaders = [];

    static Request() => App.Resetting += tempHeaders.Clear;

    /// <summary>For the next call only, whoever makes it. The first value of a name stays.</summary>
    public static void SetHeader(string name, string value)
    {
        Assertion.Check(!string.IsNullOrEmpty(name), "Request.SetHeader name instance is null or empty");
        Assertion.Check(!string.IsNullOrEmpty(value), "Request.SetHeader value instance is null or empty");
        // Add throws on a name that is already waiting, which leaves its first value in place.
        tempHeaders.Add(name, value);
    }

    public static void GET(string url, Action<string>? callback, Fields? headers = null)
    {
        R7NLogger.Log($"Request.Get url : {url}");
        CallBack(ConfigureRequest("GET", url, null, null, headers), "Request::GET success!", callback).Forget();
    }

    public static void PUT(string url, byte[] data, Action<string>? callback, Fields? headers = null)
    {
        R7NLogger.Log($"Request.Put url : {url}");
        R7NLogger.Log($"Request.Put data : {data}");
        CallBack(ConfigureRequest("PUT", url, data, null, headers), "Request::PUT success!", callback).Forget();
    }

    /// <summary>
    /// The method goes out as the verb in place of PUT; only the success message stays the same.
    /// </summary>
    public static void PUT(string url, string method, byte[] data, Action<string>? callback, Fields? headers = null)
    {
        R7NLogger.Log($"Request.Put({method}) url : {url}");
        R7NLogger.Log($"Request.Put({method}) data : {data}");
        CallBack(ConfigureRequest(method, url, data, null, headers), "Request::PUT success!", callback).Forget();
    }

    public static void POST(string url, Fields form, Action<string>? callback, Fields? headers = null)
    {
        R7NLogger.Log($"Request.Post url : {url}");
        R7NLogger.Log($"Request.Post form: {form}");
        CallBack(FormRequest(url, form, headers), "Form upload complete!", callback).Forget();
    }

    /// <summary>Nothing after any failure, an error status too.</summary>
    public static async Task<string?> PostAsync(string url, Fields form, Fields? headers = null) =>
        await Answer(FormRequest(url, form, headers));

    /// <summary>The same with JSON.</summary>
    public static async Task<string?> PostAsync(string url, string postData, Fields? headers = null) =>
        await Answer(ConfigureRequest("POST", url, Encoding.UTF8.GetBytes(postData), "application/json", headers));

    /// <summary>
    /// An empty form is sent without a body but still with the form's content type.
    /// </summary>
    [NonTryCatchable]
    static NetRequest FormRequest(string url, Fields form, Fields? headers) => ConfigureRequest(
        "POST", url, form.Count == 0 ? null : Encoding.UTF8.GetBytes(UrlEscape.Form(form)), FormType, headers);

    [NonTryCatchable]
    static NetRequest ConfigureRequest(string method, string url, byte[]? body, string? type, Fields? headers)
    {
        // The copy is needed because the shared table is emptied before the request takes the
        // headers.
        var waiting = tempHeaders.ToArray();
        tempHeaders.Clear(); // also when the address turns out bad: they must not reach the next caller's host

        var request = new NetRequest(method, url) { Body = body, Timeout = Timeout };
        if (type != null)
            request.Headers[WebRequestHelper.CONTENT_TYPE] = type;
        request.SetHeaders(waiting);
        request.SetHeaders(headers);
        return request;
    }

    static async Task CallBack(NetRequest request, string success, Action<string>? callback)
    {
        // Without a usable address nothing is sent or logged here, and the callback stays silent.
        if (request.Address is null)
            return;
        // The test is on the answer, not on the result: a 404 has both an Answer and an Error, so
        // its page reaches the callback and the Error goes to the log.
        if ((await request.Send()).Answer is not { } answer)
        {
            R7NLogger.LogWarning(request.Error!);
            return;
        }
        R7NLogger.Log(request.Error is null ? success : $"Request::{request.Method} {request.Error}");
        callback?.Invoke(answer.Text);
    }

    static async Task<string?> Answer(NetRequest request)
    {
        if (request.Address is null)
            return null;
        R7NLogger.Log($"Request.PostAsync url : {request.Url}");
        Log.Info("<color=red>send</color>");
        await request.Send();
        Log.Info("<color=red>sended</color>");
        // Any result but Success throws here, so a 404 page that CallBack would hand over is not
        // returned.
        return request.Result == NetResult.Success ? request.Answer!.Text : throw new WebException(request.Error);
    }
}
