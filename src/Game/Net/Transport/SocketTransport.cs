using System.Collections.Concurrent;
using System.Net;
using System.Net.NetworkInformation;

namespace Cellora.Net;

/// <summary>The real network. All its work is done on pool threads; the main thread only hears the end.</summary>
sealed class SocketTransport : INetTransport
{
    const int PieceSize = 16 << 10;
    const int MostRedirects = 10;

    /// <summary>Made on a pool thread: it takes many frames' time.</summary>
    readonly Lazy<HttpClient> client = new(MakeClient);
    readonly ConcurrentDictionary<NetRequest, CancellationTokenSource> open = [];
    Task? warming;

    SocketTransport() => App.Resetting += AbortAll;

    public static SocketTransport Instance { get; } = new();

    /// <summary>The requests in flight. The end of one that has left this list is told in the next frame.</summary>
    public ICollection<NetRequest> Open => open.Keys;

    public Task WarmUp() => warming ??= Task.Run(LoadCode);

    public void Start(NetRequest request)
    {
        var stop = open[request] = CancellationTokenSource.CreateLinkedTokenSource(request.Aborted);
        _ = Task.Run(async () =>
        {
            var tell = await Exchange(request, stop.Token);
            Frames.Post(() =>
            {
                if (!stop.IsCancellationRequested)
                    tell();
            });
            open.TryRemove(request, out _);
        });
    }

    public Task<IPAddress[]> Resolve(string hostName) => Task.Run(() => Dns.GetHostAddressesAsync(hostName));

    public Task<int> Ping(IPAddress address, float seconds) => Task.Run(async () =>
    {
        using var ping = new Ping();
        var reply = await ping.SendPingAsync(address, TimeSpan.FromSeconds(Math.Max(seconds, 0.001)));
        return reply.Status == IPStatus.Success ? (int)reply.RoundtripTime : -1;
    });

    /// <summary>Holds the thread until nothing is in flight, at most that long. For the program's last moment.</summary>
    public void Drain(TimeSpan longest) => SpinWait.SpinUntil(() => open.IsEmpty, longest);

    /// <summary>A failure here only makes the first request slower.</summary>
    [Guarded(GuardFamily.Background)]
    void LoadCode()
    {
        using var request = new NetRequest("POST", "http://127.0.0.1/") { Body = [] };
        request.SetHeaders(new Dictionary<string, string> { [WebRequestHelper.CONTENT_TYPE] = WebRequestHelper.TEXT_PLAIN });
        using var stop = CancellationTokenSource.CreateLinkedTokenSource(request.Aborted);
        _ = new ConcurrentDictionary<NetRequest, CancellationTokenSource> { [request] = stop };
        request.Finish(new NetAnswer(200, []));
        _ = (request.Answer!.Text, client.Value);
    }

    static HttpClient MakeClient()
    {
        var handler = new SocketsHttpHandler
        {
            Proxy = new SystemProxy(),
            UseCookies = false,
            AllowAutoRedirect = false, // it would go anywhere, and take along who plays
            PooledConnectionLifetime = TimeSpan.FromMinutes(5), // a host may move
        };
        return new HttpClient(handler) { Timeout = Timeout.InfiniteTimeSpan };
    }

    /// <summary>Answers with what the main thread has to tell the request.</summary>
    async Task<Action> Exchange(NetRequest request, CancellationToken stop)
    {
        try
        {
            using var response = await Follow(request, stop);
            if (await ReadBody(request, response.Content, stop) is not { } body)
                return () => request.Fail("The answer is too long", NetResult.DataProcessingError);

            var headers = response.Headers.NonValidated.Concat(response.Content.Headers.NonValidated);
            var answer = new NetAnswer((int)response.StatusCode, body,
                headers.Select(header => KeyValuePair.Create(header.Key, header.Value.ToString())));
            return () => request.Finish(answer);
        }
        catch (Exception exception)
        {
            return () => request.Fail(exception.GetBaseException().Message);
        }
    }

    /// <summary>Answers with the last server's word.</summary>
    async Task<HttpResponseMessage> Follow(NetRequest request, CancellationToken stop)
    {
        var destination = new Destination(request.Address!, request.Method);
        for (var redirects = 0; ; redirects++)
        {
            using var message = MessageOf(request, destination);
            var response = await client.Value.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, stop);
            if (redirects == MostRedirects || destination.After(response) is not { } next)
                return response;
            response.Dispose();
            destination = next;
        }
    }

    static HttpRequestMessage MessageOf(NetRequest request, Destination destination)
    {
        var message = new HttpRequestMessage(destination.Method, destination.Address);
        if (!destination.IsOwn)
            return message;
        if (request.Body is { } body && destination.Method == request.Method)
            message.Content = new ByteArrayContent(body);
        foreach (var (name, value) in request.Headers)
        {
            if (value.AsSpan().ContainsAny('\r', '\n'))
                throw new FormatException($"The header {name} holds a line break");
            // Headers that describe the body belong to the content, also where it is empty.
            if (!message.Headers.TryAddWithoutValidation(name, value)
                && !(message.Content ??= new ByteArrayContent([])).Headers.TryAddWithoutValidation(name, value))
                throw new FormatException($"'{name}' is no name of a header");
        }
        return message;
    }

    /// <summary>Nothing when it is too long.</summary>
    static async Task<byte[]?> ReadBody(NetRequest request, HttpContent content, CancellationToken stop)
    {
        var length = content.Headers.ContentLength;
        if (length > request.LongestAnswer && request.Method != HttpMethod.Head)
            return null;

        await using var stream = await content.ReadAsStreamAsync(stop);
        using var body = new MemoryStream();
        var piece = new byte[PieceSize];
        while (await stream.ReadAsync(piece, stop) is > 0 and var count)
        {
            if (body.Length + count > request.LongestAnswer)
                return null;
            body.Write(piece, 0, count);
            request.Receive(body.Length, length);
        }
        return body.ToArray();
    }

    void AbortAll()
    {
        foreach (var stop in open.Values)
            stop.Cancel();
        open.Clear();
    }
}
