using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using System.Threading.Channels;

namespace Cellora.Server;

/// <summary>
/// The server's end of one Socket.IO connection: handshake, pings, and frames in order both ways. Sending never waits, so that
/// one slow reader holds up no room.
/// </summary>
sealed class SocketPeer(WebSocket socket, TimeSpan pingInterval, CancellationToken stopping) : IDisposable
{
    /// <summary>Who leaves so many bytes unread is cut off. They come back, and read the log.</summary>
    const int LongestBacklog = 8 << 20;

    const int FirstBufferSize = 2 << 10;

    readonly Channel<byte[]> outgoing = Channel.CreateUnbounded<byte[]>();
    readonly CancellationTokenSource end = CancellationTokenSource.CreateLinkedTokenSource(stopping);
    byte[] buffer = new byte[FirstBufferSize];
    long backlog;
    bool isConnected;

    public string Id { get; } = RandomNumberGenerator.GetHexString(20, lowercase: true);

    /// <summary>From any thread.</summary>
    public void Send(byte[] frame)
    {
        if (Interlocked.Add(ref backlog, frame.Length) > LongestBacklog)
            socket.Abort();
        else
            outgoing.Writer.TryWrite(frame);
    }

    /// <summary>Ends with the connection. The next event is read only when the last one has been handled.</summary>
    public async Task Run(Action connected, Func<string, string, Task> handle)
    {
        var milliseconds = (int)pingInterval.TotalMilliseconds;
        Send(SocketFrames.Of(SocketFrames.Open, new JsonObject
        {
            ["sid"] = Id,
            ["upgrades"] = new JsonArray(),
            ["pingInterval"] = milliseconds,
            ["pingTimeout"] = milliseconds,
            ["maxPayload"] = Limits.ChatFrame,
        }));
        await using var pings = new Timer(_ => Send(SocketFrames.Of(SocketFrames.Ping)), null, pingInterval, pingInterval);
        var writing = Write();
        try
        {
            while (await Read() is { } frame and not (SocketFrames.Close or SocketFrames.Disconnect))
                await Receive(frame, connected, handle);
        }
        finally
        {
            outgoing.Writer.Complete();
            await writing;
        }
    }

    public void Dispose() => end.Dispose();

    async Task Receive(string frame, Action connected, Func<string, string, Task> handle)
    {
        if (frame == SocketFrames.Pong)
            return;

        if (!isConnected && frame.StartsWith(SocketFrames.Connect, StringComparison.Ordinal))
            Connect(frame[SocketFrames.Connect.Length..], connected);
        else if (isConnected && SocketFrames.ReadEvent(frame) is var (name, argument))
            await handle(name, argument);
        else if (isConnected)
            Send(SocketFrames.OfError("the frame is no event with one argument"));
    }

    void Connect(string rest, Action connected)
    {
        if (rest.Split(',')[0] is ['/', _, ..] other)
        {
            Send(SocketFrames.Of($"{SocketFrames.ConnectError}{other},", new JsonObject { ["message"] = "Invalid namespace" }));
            return;
        }
        isConnected = true;
        Send(SocketFrames.Of(SocketFrames.Connect, new JsonObject { ["sid"] = Id }));
        connected();
    }

    /// <summary>The next frame, empty for a binary one. Nothing when the other side is gone, silent or too wordy.</summary>
    async Task<string?> Read()
    {
        end.CancelAfter(2 * pingInterval);
        try
        {
            for (var length = 0; ;)
            {
                if (length == buffer.Length)
                    Array.Resize(ref buffer, Math.Min(2 * length, Limits.ChatFrame + 1));
                var read = await socket.ReceiveAsync(buffer.AsMemory(length), end.Token);
                length += read.Count;
                if (read.MessageType == WebSocketMessageType.Close || length > Limits.ChatFrame)
                    return null;
                if (read.EndOfMessage)
                    return read.MessageType == WebSocketMessageType.Text ? Encoding.UTF8.GetString(buffer, 0, length) : "";
            }
        }
        catch (Exception failure) when (IsGone(failure))
        {
            return null;
        }
    }

    async Task Write()
    {
        try
        {
            await foreach (var frame in outgoing.Reader.ReadAllAsync(end.Token))
            {
                await socket.SendAsync(frame, WebSocketMessageType.Text, true, end.Token);
                Interlocked.Add(ref backlog, -frame.Length);
            }
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, end.Token);
        }
        catch (Exception failure) when (IsGone(failure))
        {
            socket.Abort(); // ends the reading too
        }
    }

    static bool IsGone(Exception failure) =>
        failure is WebSocketException or OperationCanceledException or IOException or ObjectDisposedException;
}
