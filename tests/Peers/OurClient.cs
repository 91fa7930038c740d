/*
 * Connects a SocketManager to server.js and notes what arrives as short strings in heard. Meet
 * leads through the stages: greeting, exchange, a server that falls silent, a successor on the
 * same port, and the closing. Hear ends a stage by comparing the notes, order included, and
 * clearing them, so a stage starts with none left over.
 */
using Cellora.Teams;

namespace Cellora.Peers;

/// <summary>The game's client against server.js.</summary>
sealed class OurClient : SteppedGame
{
    const string Text = "안녕 مرحبا 🐝 \"quoted\" ] \\";

    readonly List<string> heard = [];
    readonly SocketManager manager;

    OurClient(string port)
    {
        manager = new(new($"http://127.0.0.1:{port}/chat/socket/"), new SocketIOPacketParser(), connectTimeout: 3);
        var socket = manager.Socket;
        socket.On(SocketEventNames.Connect, (ConnectResponse welcome) => heard.Add($"connect {welcome.sid?.Length > 0}"));
        socket.On(SocketEventNames.Disconnect, () => heard.Add("disconnect"));
        socket.On("requestInfo", (RequestInfoResponseData info) => heard.Add($"asked {info.cid}"));
        socket.On("echo", (KickData data, int number) => heard.Add(FormattableString.Invariant($"{data.userId} {number}")));
        socket.On("reversed", (byte[] first, byte[] second) => heard.Add(Convert.ToHexString([.. first, .. second])));
        socket.On("pinged", () => heard.Add("pinged"));
    }

    public static void Meet()
    {
        // Port 0 lets the system pick a free one, which the script prints as its first line.
        using var server = new NodeScript("server.js", "0");
        var port = server.ReadLine();
        using var client = new OurClient(port);
        client.manager.Open();
        client.Hear("connect True", "asked peer");
        client.Talk();

        // Blocks the script's only thread, so the connection stays open and the client can tell
        // the loss just by the silence.
        client.manager.Socket.Emit("freeze");
        client.Hear("disconnect");
        server.Kill();
        using var successor = new NodeScript("server.js", port);
        successor.Expect(port);
        client.StepUntil(() => client.manager.State == SocketState.Open);
        client.Hear("connect True", "asked peer");

        client.manager.Close();
        successor.Expect("client namespace disconnect");
    }

    void Talk()
    {
        manager.Socket.Emit("echo", new KickData(Text), 7);
        // Each array is turned round by itself: 1, 2, 3 comes back as 030201 and 254, 255 as FFFE.
        manager.Socket.Emit("reverse", new byte[] { 1, 2, 3 }, new byte[] { 254, 255 });
        // Six pings, 300 ms apart, take about 1.8 s against a pingTimeout of 1.2 s.
        manager.Socket.Emit("countPings", 6); // takes longer than the server waits for one answer
        Hear($"{Text} 7", "030201FFFE", "pinged");
    }

    void Hear(params string[] expected)
    {
        WaitInRealTime(() => heard.Count >= expected.Length, string.Join(", ", expected));
        if (!heard.SequenceEqual(expected))
            throw new InvalidDataException($"Heard {string.Join(", ", heard)}, not {string.Join(", ", expected)}.");
        heard.Clear();
    }
}
