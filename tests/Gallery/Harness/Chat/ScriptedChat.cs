using System.Text.Json;
using System.Text.Json.Nodes;
using Cellora.Teams;

namespace Cellora.Gallery;

/// <summary>
/// The chat server of a test, without a socket. It welcomes the game, notes its events, and says what the test tells it to. Only
/// an address on this computer is called for real.
/// </summary>
sealed class ScriptedChat : ISocketDialer
{
    const string Opening = """0{"sid":"link-1","pingInterval":25000,"pingTimeout":20000,"maxPayload":65536}""";

    readonly Dictionary<string, Action<JsonNode>> answers = [];
    ScriptedLink? link;
    WatchedLink? real;

    public ChatManner Manner { get; set; }

    /// <summary>Where the game has called, once for every try.</summary>
    public List<Uri> Dialed { get; } = [];

    /// <summary>All that the game has written.</summary>
    public List<string> Frames { get; } = [];

    /// <summary>The events among that.</summary>
    public List<(string Name, JsonNode Data)> Sent { get; } = [];

    public bool IsOpen => link is { IsClosed: false };

    /// <summary>A real server is being called, and has neither welcomed nor refused the game yet.</summary>
    public bool IsShakingHands => real is { IsSettled: false };

    /// <summary>Whether our real server has answered all that the game has sent. If not, it is asked to tell when.</summary>
    public bool CatchUp() => real?.CatchUp() ?? true;

    public List<JsonNode> SentAs(string name) => [.. Sent.Where(sent => sent.Name == name).Select(static sent => sent.Data)];

    /// <summary>What to do whenever the game sends that event, such as <see cref="Emit"/> an answer.</summary>
    public void On(string name, Action<JsonNode> answer) => answers[name] = answer;

    /// <summary>Arrives in the next frame. Anonymous objects do well.</summary>
    public void Emit(string name, object? data) => Write($"42{JsonSerializer.Serialize(new[] { name, data })}");

    public void Write(string frame) => link!.Tell(listener => listener.OnText(frame));

    public void Write(byte[] frame) => link!.Tell(listener => listener.OnBinary(frame));

    /// <summary>The connection breaks. The game will call again by itself.</summary>
    public void Drop() => link!.Tell(static listener => listener.OnLost("The test has dropped the connection."));

    public ISocketLink Dial(Uri address, ISocketListener listener)
    {
        Dialed.Add(address);
        if (address.IsLoopback)
            return real = new(address, listener);

        link = new(listener, Hear);
        if (Manner == ChatManner.Refusing)
            Drop();
        else if (Manner != ChatManner.Silent)
            Write(Opening);
        return link;
    }

    void Hear(string frame)
    {
        Frames.Add(frame);
        if (frame == "40")
            Welcome();
        if (!frame.StartsWith("42", StringComparison.Ordinal))
            return;

        var values = JsonNode.Parse(frame[2..])!;
        Sent.Add(((string)values[0]!, values[1]!));
        answers.GetValueOrDefault(Sent[^1].Name)?.Invoke(Sent[^1].Data);
    }

    void Welcome()
    {
        Write("""40{"sid":"session-1"}""");
        if (Manner == ChatManner.Welcoming)
            Emit("requestInfo", new { cid = "session-1" });
    }

    sealed class ScriptedLink(ISocketListener listener, Action<string> hear) : ISocketLink
    {
        public bool IsClosed { get; private set; }

        public void Send(OutgoingPacket packet) => hear(packet.Payload!);

        public void Close() => IsClosed = true;

        public void Tell(Action<ISocketListener> news) => Engine.Frames.Post(() =>
        {
            if (!IsClosed)
                news(listener);
        });
    }
}
