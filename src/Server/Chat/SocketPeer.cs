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
sealed class SocketPeer(WebSocket socket, Backlog.Share unread, TimeSpan pingInterval, CancellationToken stopping) : IDisposable
{
    const int FirstBufferSize = 2 << 10;

    /// <summary>Besides ours, the web socket and the web server make one each of what they send.</summary>
    const int Copies = 3;

    readonly Channel<byte[]> outgoing = Channel.CreateUnbounded<byte[]>();
    readonly SemaphoreSlim taken = new(0);
    readonly CancellationTokenSource end = CancellationTokenSource.CreateLinkedTokenSource(stopping);
    byte[] buffer = new byte[FirstBufferSize];
    bool isConnected;

    public string Id { get; } = RandomNumberGenerator.GetHexString(20, lowercase: true);

    /// <summary>From any thread.</summary>
    public void Send(byte[] frame)
    {
        unread.Add(Copies * frame.Length);
        outgoing.Writer.TryWrite(frame);
    }

    /// <summary>Ends with the connection. The next event is read only when the answer to the last one has been taken.</summary>
    /// <param name="turn">Frames wait for it as they came: unpacked they take many times the memory.</param>
    public async Task Run(SemaphoreSlim turn, Action connected, Func<string, string, Task> handle)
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
            while (await Read() is { } frame)
            {
                await turn.WaitAsync();
                try
                {
                    if (!await Receive(Encoding.UTF8.GetString(frame), connected, handle))
                        break;
                }
                finally
                {
                    turn.Release();
                }
                outgoing.Writer.TryWrite([]);
                await Task.WhenAny(taken.WaitAsync(), writing);
            }
        }
        finally
        {
            outgoing.Writer.Complete();
            await writing;
        }
    }

    public void Dispose() => end.Dispose();

    /// <returns>Whether the connection goes on.</returns>
    async Task<bool> Receive(string frame, Action connected, Func<string, string, Task> handle)
    {
        if (frame is SocketFrames.Close or SocketFrames.Disconnect)
            return false;

        if (frame == SocketFrames.Pong)
            return true;

        if (!isConnected && frame.StartsWith(SocketFrames.Connect, StringComparison.Ordinal))
            Connect(frame[SocketFrames.Connect.Length..], connected);
        else if (isConnected && SocketFrames.ReadEvent(frame) is var (name, argument))
            await handle(name, argument);
        else if (isConnected)
            Send(SocketFrames.OfError("the frame is no event with one argument"));
        return true;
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
    async Task<ArraySegment<byte>?> Read()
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
                    return new(buffer, 0, read.MessageType == WebSocketMessageType.Text ? length : 0);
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
                if (frame.Length == 0)
                {
                    taken.Release();
                    continue;
                }
                await socket.SendAsync(frame, WebSocketMessageType.Text, true, end.Token).WaitAsync(pingInterval);
                unread.Add(-Copies * frame.Length);
            }
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, end.Token);
        }
        catch (Exception failure) when (IsGone(failure))
        {
            socket.Abort(); // ends the reading too
        }
    }

    static bool IsGone(Exception failure) =>
        failure is WebSocketException or OperationCanceledException or IOException or ObjectDisposedException or TimeoutException;
}
