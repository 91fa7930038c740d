using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Cellora.Gallery;

/// <summary>Another player's chat connection: plain frames that share no code with the game. It answers no pings.</summary>
sealed class BareChat : IDisposable
{
    readonly ClientWebSocket socket = new() { Options = { Proxy = null } };
    readonly byte[] piece = new byte[16 << 10];

    /// <summary>Connects and shows the token.</summary>
    public BareChat(string address, string userId, string accessToken)
    {
        UserId = userId;
        var uri = new UriBuilder(address) { Scheme = "ws", Path = "/chat/socket/", Query = "EIO=4&transport=websocket" }.Uri;
        Await(stop => socket.ConnectAsync(uri, stop));
        Read();
        Write("40");
        Read();
        Read();
        Emit("responseInfo", new { userId, accessToken });
    }

    public string UserId { get; }

    /// <returns>Whether the server calls them a member or an applicant.</returns>
    public bool Enter(string teamId)
    {
        Emit("enterTeamChat", new { teamId, userId = UserId });
        return (bool)Next("enterTeamResult")["result"]!;
    }

    public void Say(string teamId, string message, string type = "n", string subType = "", string? userId = null) =>
        Emit("chat", new { teamId, type, subType, userId = userId ?? UserId, userName = "Whoever", message });

    /// <summary>The texts of the log, oldest first.</summary>
    public List<string> ReadLog(string teamId)
    {
        Emit("chatlog", new { teamId, userId = UserId });
        return [.. Next("chatlog").AsArray().Select(static line => (string)line!["context"]!)];
    }

    public void Emit(string name, object data) => Write($"42{JsonSerializer.Serialize(new[] { name, data })}");

    public void Write(string frame) => Write(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text);

    public void Write(byte[] frame, WebSocketMessageType type) => Await(stop => socket.SendAsync(frame, type, true, stop));

    /// <summary>Waits for the next event of that name. Others before it are passed over.</summary>
    public JsonNode Next(string name)
    {
        while (true)
            if (NextEvent() is var next && next.Name == name)
                return next.Data;
    }

    /// <summary>Everything that has come, up to the moment when the server has dealt with all that was sent here.</summary>
    public List<(string Name, JsonNode Data)> Drain()
    {
        Emit("responseInfo", new { accessToken = 0, userId = 0 }); // always refused, in words that nothing else earns
        var events = new List<(string, JsonNode)>();
        while (NextEvent() is var next && !(next.Name == "error" && (string?)next.Data["message"] == "userId is no text"))
            events.Add(next);
        return events;
    }

    public void Dispose() => socket.Dispose();

    (string Name, JsonNode Data) NextEvent()
    {
        while (true)
            if (Read() is ['4', '2', .. var list] && JsonNode.Parse(list) is { } values)
                return ((string)values[0]!, values[1]!);
    }

    string Read()
    {
        using var frame = new MemoryStream();
        for (WebSocketReceiveResult? read = null; read is not { EndOfMessage: true };)
        {
            read = Await(stop => socket.ReceiveAsync(piece, stop)).GetAwaiter().GetResult();
            if (read.MessageType == WebSocketMessageType.Close)
                throw new WebSocketException("The server has closed the chat.");
            frame.Write(piece, 0, read.Count);
        }
        return Encoding.UTF8.GetString(frame.ToArray());
    }

    static T Await<T>(Func<CancellationToken, T> start) where T : Task
    {
        using var patience = new CancellationTokenSource(RealWait.Longest);
        var task = start(patience.Token);
        task.GetAwaiter().GetResult();
        return task;
    }
}
