/*
 * Sends HEAD, GET and POST requests for callers that await the outcome, and holds what the class's
 * other ways in share. The awaiting methods build a NetRequest and pass it to Ask, which lets
 * WaitForRequest send and watch it and then has Outcome form the error and the content. Callback
 * requests and bundle downloads take the same two steps under ids that their callers know. The
 * running and stopped ids and the blocked hosts are static state, which Forget empties when the
 * app resets.
 */
using System.Net;
using System.Text;

namespace Cellora.Net;

/// <summary>
/// The requests of all online features. A time-out here counts only the seconds in which nothing of the answer arrives. Nothing
/// is tried twice. A request that was stopped or couldn't be made has neither an error text nor an answer: callers take that as a
/// failure.
/// </summary>
[Guarded(GuardFamily.Network)]
static partial class WebRequestHelper
{
    public const string CANCELED = "canceled";
    public const string TIME_OUT = "timeout";
    public const string SERVICE_UNAVAILABLE = "service unavailable";
    public const string CONTENT_TYPE = "Content-Type";
    public const string TEXT_PLAIN = "text/plain";
    public const string APP_OCTET_STREAM = "application/octet-stream";

    static WebRequestHelper() => App.Resetting += Forget;

    public static async Task<(WebRequestError error, Dictionary<string, string>? headers)> Head(string url, float timeout) =>
        await Ask(new NetRequest("HEAD", url), timeout, answer => answer.Headers);

    public static async Task<(WebRequestError error, string? text)> Get(string url, float timeout) =>
        await Ask(new NetRequest("GET", url), timeout, TextOf);

    public static async Task<(WebRequestError error, string? text)> Post(
        string url, string? data, float timeout, IReadOnlyDictionary<string, string>? headers = null) =>
        await Post(url, BytesOf(data), timeout, headers);

    /// <summary>The caller names the content's type and encoding in the headers.</summary>
    public static async Task<(WebRequestError error, string? text)> PostForGzip(
        string url, string? uriFormData, float timeout, IReadOnlyDictionary<string, string>? headers = null)
    {
        // Headers from the caller replace the default type altogether, so they have to carry a
        // Content-Type of their own.
        var request = NewPost(url, null, headers ?? TypeHeader(TEXT_PLAIN));
        if (!string.IsNullOrEmpty(uriFormData))
            request.MakeBodyLater(() => GZipCompressor.Compress(uriFormData)); // a whole saved game would cost a frame
        return await Ask(request, timeout, TextOf);
    }

    /// <summary>
    /// Passing headers, even null, selects this overload and a text answer; a byte array without
    /// them goes to the one below, which returns raw bytes.
    /// </summary>
    public static async Task<(WebRequestError error, string? text)> Post(
        string url, byte[]? rawData, float timeout, IReadOnlyDictionary<string, string>? headers) =>
        await Ask(NewPost(url, rawData, headers ?? TypeHeader(TEXT_PLAIN)), timeout, TextOf);

    public static async Task<(WebRequestError error, byte[]? data)> Post(string url, byte[]? data, float timeout) =>
        await Ask(NewPost(url, data, TypeHeader(APP_OCTET_STREAM)), timeout, answer => answer.Data);

    /// <summary>Nothing for an address that is none.</summary>
    public static NetRequest? CreatePostRequest(string url, byte[]? data, IReadOnlyDictionary<string, string>? headers = null) =>
        NewPost(url, data, headers);

    [NonTryCatchable]
    static async Task<(WebRequestError, T?)> Ask<T>(NetRequest request, float timeout, Func<NetAnswer, T> read) where T : class
    {
        // The id goes to no one, so the caller has nothing to give to StopRequest;
        // CancelAllRequest still reaches the request.
        var customError = await WaitForRequest(request, timeout, ++nextReqId, null);
        // A stop is thrown here, while the callback methods get it from Outcome as an error.
        return customError == CustomError.Cancel ? throw new WebException("Canceled") : Outcome(request, customError, read);
    }

    /// <summary>
    /// Except for a blocked host, WaitForRequest has disposed the request by now, so Result, Error
    /// and Answer must stay readable after that. A blocked host gives status 503 without a call,
    /// which makes isServiceUnavailable true. With None the content is read under an error status
    /// too.
    /// </summary>
    [NonTryCatchable]
    static (WebRequestError, T?) Outcome<T>(NetRequest request, CustomError customError, Func<NetAnswer, T?> read)
        where T : class => customError switch
        {
            CustomError.Cancel => (new(true, false, CANCELED), null),
            CustomError.TimeOut => (new(true, false, TIME_OUT), null),
            CustomError.ServiceUnavailable => (new(false, true, SERVICE_UNAVAILABLE, 503), null),
            _ => (new(request), request.Answer is { } answer ? read(answer) : null),
        };

    [NonTryCatchable]
    static NetRequest NewPost(string url, byte[]? data, IReadOnlyDictionary<string, string>? headers)
    {
        var request = new NetRequest("POST", url) { Body = data };
        request.SetHeaders(headers);
        return request;
    }

    static Dictionary<string, string> TypeHeader(string type) => new() { [CONTENT_TYPE] = type };

    static byte[]? BytesOf(string? text) => string.IsNullOrEmpty(text) ? null : Encoding.UTF8.GetBytes(text);

    static string TextOf(NetAnswer answer) => answer.Text;

    static void Forget()
    {
        // Numbering starts again, so an id from before a reset may name a new request and must not
        // be kept.
        nextReqId = 1;
        runningReqs.Clear();
        stopReqs.Clear();
        serviceUnavailableInfos.Clear();
    }
}
