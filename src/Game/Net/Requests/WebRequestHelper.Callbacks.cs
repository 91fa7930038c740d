/*
 * Offers HEAD, GET and POST to callers that take a callback, with the id they need for
 * StopRequest. The public methods choose the request and how its answer is read; Start draws the
 * id and begins the wait, and Complete turns the outcome into the callback's arguments. A stop is
 * reported to the callback as an error with the text CANCELED rather than thrown.
 */
namespace Cellora.Net;

// The same requests for callers that don't await. Each returns the id that stops it. A blocked host is told before the call
// returns.
partial class WebRequestHelper
{
    public delegate void HeadCallback(WebRequestError error, Dictionary<string, string>? resp);

    public delegate void GetCallback(WebRequestError error, string? resp);

    public delegate void PostStringCallback(WebRequestError error, string? resp);

    public delegate void PostBinaryCallback(WebRequestError error, byte[]? resp);

    public delegate void ProgressCallback(float progress);

    public static int Head(string url, float timeout, HeadCallback? callback) =>
        Start(new NetRequest("HEAD", url), timeout, answer => answer.Headers,
            (error, resp) => callback?.Invoke(error, resp), null);

    public static int Get(string url, float timeout, GetCallback? callback, ProgressCallback? progressCallback = null) =>
        Start(new NetRequest("GET", url), timeout, TextOf, (error, resp) => callback?.Invoke(error, resp), progressCallback);

    /// <summary>
    /// The receiver must not be null, as its methods are bound here; a null callback in the
    /// overload above is simply skipped.
    /// </summary>
    public static int Get(string url, float timeout, IWebRequestReceiver receiver) =>
        Get(url, timeout, receiver.ReceiveWebResponse, receiver.ProgressDownload);

    /// <summary>
    /// Null and empty data both go out without a body, though still as text/plain.
    /// </summary>
    public static int Post(
        string url, string? data, float timeout, PostStringCallback? callback, ProgressCallback? progressCallback = null) =>
        Start(NewPost(url, BytesOf(data), TypeHeader(TEXT_PLAIN)), timeout, TextOf,
            (error, resp) => callback?.Invoke(error, resp), progressCallback);

    public static int Post(string url, string? data, float timeout, IWebRequestReceiver receiver) =>
        Post(url, data, timeout, receiver.ReceiveWebResponse, receiver.ProgressDownload);

    public static int Post(
        string url, byte[]? data, float timeout, PostBinaryCallback? callback, ProgressCallback? progressCallback = null) =>
        Start(NewPost(url, data, TypeHeader(APP_OCTET_STREAM)), timeout, answer => answer.Data,
            (error, resp) => callback?.Invoke(error, resp), progressCallback);

    static int Start<T>(
        NetRequest request, float timeout, Func<NetAnswer, T?> read, Action<WebRequestError, T?> callback,
        ProgressCallback? progress) where T : class
    {
        // Ids count up from 2, since nextReqId starts at 1 and is raised before use.
        var reqId = ++nextReqId;
        // The wait starts before Complete does and may already be over, as for a blocked host;
        // then the callback runs before the caller has the id.
        Complete(request, WaitForRequest(request, timeout, reqId, progress), read, callback).Forget();
        return reqId;
    }

    static async Task Complete<T>(
        NetRequest request, Task<CustomError> wait, Func<NetAnswer, T?> read, Action<WebRequestError, T?> callback)
        where T : class
    {
        var (error, resp) = Outcome(request, await wait, read);
        callback(error, resp);
    }
}
