/*
 * Measures how much main thread time web requests take, against a small HTTP server on the
 * loopback address. Serve answers in the background while Run, on the calling thread, starts
 * requests and steps the game until they end. LongestHold times one request, and Usual takes the
 * median of many. The order in Run matters: the transport is warmed up and the early frames pass
 * before the first request is timed, and only then come the repeated ones.
 */
using System.Net;
using System.Net.Sockets;
using System.Runtime;
using System.Text;
using Cellora.Net;

namespace Cellora.Bench;

/// <summary>
/// How long a request holds the main thread at one time: the call that starts it, or the longest frame until its end.
/// </summary>
static class RequestCost
{
    /// <summary>
    /// Odd, so that place 50 of the sorted times is the exact middle.
    /// </summary>
    const int Rounds = 101;
    const int SavedGameBytes = 300_000;

    public static void Run()
    {
        App.Reset();
        R7NLogger.OnRuntimeMethodLoad();
        // Port 0 lets the system pick a free one, so the address can be read only after Start.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        _ = Task.Run(() => Serve(listener));
        // Joins the numbers 0 to 49,999 with separators, 288,889 characters in all, so the upload
        // is about as large as the saved game that is fetched.
        var (url, savedGame) = ($"http://{listener.LocalEndpoint}/", string.Join('&', Enumerable.Range(0, SavedGameBytes / 6)));
        App.Step(0);

        var warming = SocketTransport.Instance.WarmUp(); // as the game does after its first picture
        SpinWait.SpinUntil(() => warming.IsCompleted);
        warming.GetAwaiter().GetResult();
        var waited = Frames.Until(static () => Clock.Frame > 2); // the game's own waits come before any request, too
        while (!waited.IsCompleted)
            App.Step(0);

        // Read before and after the first request; the difference is what was compiled on this
        // thread in between. An earlier request would leave less to compile and make this one look
        // cheaper.
        var compiled = JitInfo.GetCompiledMethodCount(currentThread: true);
        var first = LongestHold(() => WebRequestHelper.Get(url, 5));
        compiled = JitInfo.GetCompiledMethodCount(currentThread: true) - compiled;
        Measure.AtMost(TimedGame.OneFrame, "main thread held by the first request of a run", first, "ms");
        Measure.Print("compiled there meanwhile", compiled, "methods");
        Measure.AtMost(1, "main thread held by a request", Usual(() => WebRequestHelper.Get(url, 5)), "ms");
        Measure.AtMost(1, "main thread held by a saved game", Usual(() => WebRequestHelper.Get(url + "large", 5)), "ms");
        Measure.AtMost(1, "main thread held by its upload", Usual(() => WebRequestHelper.PostForGzip(url, savedGame, 5)), "ms");
    }

    /// <summary>The middle one: other programs on the machine take the thread away now and then.</summary>
    static double Usual(Func<Task<(WebRequestError, string?)>> start) =>
        Enumerable.Range(0, Rounds).Select(_ => LongestHold(start)).Order().ElementAt(Rounds / 2);

    static double LongestHold(Func<Task<(WebRequestError error, string?)>> start)
    {
        var before = ThreadTime.Milliseconds;
        var request = start();
        var longest = ThreadTime.Milliseconds - before;
        while (!request.IsCompleted)
        {
            // Waits until no connection is open, so the next frame meets a finished answer. The
            // clock is read again afterwards, which keeps the waiting out of the figure.
            SpinWait.SpinUntil(() => SocketTransport.Instance.Open.Count == 0);
            before = ThreadTime.Milliseconds;
            App.Step(0);
            longest = Math.Max(longest, ThreadTime.Milliseconds - before);
        }
        // A failed request throws, so its time never enters a median.
        return request.GetAwaiter().GetResult().error.text is { } failure ? throw new WebException(failure) : longest;
    }

    /// <summary>
    /// Takes one connection at a time, and has no end of its own: it runs until a call on the
    /// listener or a stream throws.
    /// </summary>
    static async Task Serve(TcpListener listener)
    {
        while (true)
        {
            await using var stream = new NetworkStream(await listener.AcceptSocketAsync(), ownsSocket: true);
            using var reader = new StreamReader(stream, Encoding.Latin1);
            // Only the request line decides the size. The body is plain ASCII, one byte a letter,
            // so the length in the header is right.
            var length = (await reader.ReadLineAsync())!.Contains("large", StringComparison.Ordinal) ? SavedGameBytes : 100;
            var answer = $"HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: {length}\r\n\r\n{new string('x', length)}";
            await stream.WriteAsync(Encoding.ASCII.GetBytes(answer));
            // The answer goes out before the rest of the request is read. Closing with unread data
            // could reset the connection and lose the answer, so this reads until the client
            // closes.
            await reader.ReadToEndAsync();
        }
    }
}
