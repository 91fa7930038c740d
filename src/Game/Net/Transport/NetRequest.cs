namespace Cellora.Net;

/// <summary>
/// One HTTP request. It is sent once, ends on the main thread, and never fails outward: <see cref="Result"/> tells how it went.
/// Disposing of it aborts what is still on its way.
/// </summary>
sealed class NetRequest : IDisposable
{
    public const string NoAddress = "no address";

    /// <summary>So many bytes make half of the progress of an answer that doesn't tell its length.</summary>
    const double HalfOfUnknown = 16 << 10;

    readonly TaskCompletionSource<NetRequest> ended = new();
    readonly CancellationTokenSource abort = new();
    Lazy<byte[]?> body = new((byte[]?)null);
    volatile float progress;
    bool isSent;

    static NetRequest() => App.Resetting += () => Transport = SocketTransport.Instance;

    /// <param name="url">Empty, or only a path, where the service's address is empty: such a request fails at once.</param>
    public NetRequest(string method, string? url)
    {
        (Method, Url) = (new HttpMethod(method), url ?? "");
        if (Url is "" or ['/' or '?', ..])
            return;

        Address = new Uri(Url);
        if (Address.Scheme is not ("http" or "https"))
            throw new UriFormatException($"A web address begins with https:// or http://, not with {Address.Scheme}:");
    }

    public static INetTransport Transport { get; set; } = SocketTransport.Instance;

    public HttpMethod Method { get; }

    public string Url { get; }

    /// <summary>Nothing when the service is off.</summary>
    public Uri? Address { get; }

    /// <summary>They go out as they are, and no others of ours.</summary>
    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    public byte[]? Body
    {
        get => body.Value;
        set => body = new(value);
    }

    /// <summary>Seconds of real time for the whole request; 0 is no limit.</summary>
    public float Timeout { get; init; }

    /// <summary>In bytes. A longer answer is a failure.</summary>
    public int LongestAnswer { get; init; } = 16 << 20;

    public NetResult Result { get; private set; }

    public bool IsDone => Result != NetResult.InProgress;

    /// <summary>Nothing after a success, never empty otherwise.</summary>
    public string? Error { get; private set; }

    public NetAnswer? Answer { get; private set; }

    /// <summary>From 0 to 1. It moves with every piece of the answer, also when nobody knows how many will follow.</summary>
    public float DownloadProgress => progress;

    public CancellationToken Aborted => abort.Token;

    /// <summary>For a body that takes long to make: it is made when it is sent, away from the main thread.</summary>
    public void MakeBodyLater(Func<byte[]?> make) => body = new(make);

    public void SetHeaders(IEnumerable<KeyValuePair<string, string>>? headers)
    {
        foreach (var (name, value) in headers ?? [])
            Headers[name] = value;
    }

    /// <summary>Await the end, or look at <see cref="IsDone"/>.</summary>
    public Task<NetRequest> Send()
    {
        if (isSent || IsDone)
            throw new InvalidOperationException("A request is sent only once: make a new one.");

        isSent = true;
        if (Address is null)
            Fail(NoAddress);
        else
            Transport.Start(this);
        if (Timeout > 0 && !IsDone)
            WatchTime().Forget();
        return ended.Task;
    }

    public void Dispose() => Abort("Request aborted");

    // What a transport tells.

    /// <summary>From any thread.</summary>
    public void Receive(long bytes, long? length)
    {
        var share = length > 0 ? (double)bytes / length.Value : bytes / (bytes + HalfOfUnknown);
        progress = Math.Min(1, Math.Max((float)share, MathF.BitIncrement(progress)));
    }

    public void Finish(NetAnswer answer)
    {
        if (answer.Status < 300)
            End(NetResult.Success, null, answer);
        else
            End(NetResult.ProtocolError, FormattableString.Invariant($"HTTP {answer.Status}"), answer);
    }

    public void Fail(string error, NetResult result = NetResult.ConnectionError) => End(result, error, null);

    async Task WatchTime()
    {
        var end = Clock.RealTime + Timeout;
        await Frames.Until(() => IsDone || Clock.RealTime >= end);
        Abort("Request timeout");
    }

    void Abort(string error)
    {
        if (IsDone)
            return;
        abort.CancelAsync().Forget(); // closing a socket takes its time
        Fail(error);
    }

    void End(NetResult result, string? error, NetAnswer? answer)
    {
        if (IsDone)
            return;
        (Result, Error, Answer) = (result, error, answer);
        ended.SetResult(this);
    }
}
