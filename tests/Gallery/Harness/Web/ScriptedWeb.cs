using System.Net;
using System.Net.Sockets;
using System.Text;
using Cellora.Net;

namespace Cellora.Gallery;

/// <summary>
/// The network as a test tells it. A rule is for all addresses that contain its text; the newest one holds, and answers in the
/// next frame. Without a rule this computer is called for real, and every other host is not found.
/// </summary>
sealed class ScriptedWeb : INetTransport
{
    readonly List<(string part, Action<NetRequest> serve)> rules = [];

    /// <summary>All requests so far, the real ones too.</summary>
    public List<NetRequest> Sent { get; } = [];

    /// <summary>What names stand for, and after how many milliseconds an address echoes.</summary>
    public Dictionary<string, IPAddress[]> Hosts { get; } = [];

    public Dictionary<IPAddress, int> Echoes { get; } = [];

    public bool HasUsedSockets { get; private set; }

    public static NetAnswer Reply(string body, int status = 200, params (string name, string value)[] headers) =>
        new(status, Encoding.UTF8.GetBytes(body), headers.Select(header => KeyValuePair.Create(header.name, header.value)));

    /// <summary>What a request carries, unpacked if it says that it is gzip.</summary>
    public static string BodyOf(NetRequest request) => request.Body switch
    {
        null => "",
        var body when request.Headers.GetValueOrDefault("Content-Encoding") == "gzip" => Compressor.DecompressFromBytes(body),
        var body => Encoding.UTF8.GetString(body),
    };

    public IEnumerable<NetRequest> SentTo(string part) =>
        Sent.Where(request => request.Url.Contains(part, StringComparison.Ordinal));

    public void Answer(string part, string body, int status = 200, params (string name, string value)[] headers) =>
        Answer(part, _ => Reply(body, status, headers));

    public void Answer(string part, Func<NetRequest, NetAnswer> answer) =>
        rules.Add((part, request => request.Finish(answer(request))));

    public void Refuse(string part) => rules.Add((part, request => request.Fail("Connection refused")));

    /// <summary>The real server does what it is asked, but nobody hears of it.</summary>
    public void LoseAnswers(string part)
    {
        rules.Add((part, Lose));

        static void Lose(NetRequest request)
        {
            var copy = new NetRequest(request.Method.Method, request.Url) { Body = request.Body };
            copy.SetHeaders(request.Headers);
            SocketTransport.Instance.Start(copy);
            RealWait.Until(request.Url, static () => SocketTransport.Instance.Open.Count == 0);
            request.Fail("Connection reset");
        }
    }

    /// <summary>Takes the request and says nothing. The test may <c>Finish</c> it later.</summary>
    public void KeepSilent(string part) => rules.Add((part, _ => { }));

    public void ForgetRules() => rules.Clear();

    public void Start(NetRequest request)
    {
        Sent.Add(request);
        if (rules.FindLast(rule => request.Url.Contains(rule.part, StringComparison.Ordinal)).serve is { } serve)
            Frames.Post(() => serve(request));
        else if (!request.Address!.IsLoopback)
            Frames.Post(() => request.Fail("Host not found"));
        else
        {
            HasUsedSockets = true;
            SocketTransport.Instance.Start(request);
        }
    }

    public async Task<IPAddress[]> Resolve(string hostName)
    {
        await Frames.Next();
        return Hosts.GetValueOrDefault(hostName) ?? throw new SocketException((int)SocketError.HostNotFound);
    }

    public Task<int> Ping(IPAddress address, float seconds) =>
        Echoes.TryGetValue(address, out var time) ? Task.FromResult(time) : new TaskCompletionSource<int>().Task;
}
