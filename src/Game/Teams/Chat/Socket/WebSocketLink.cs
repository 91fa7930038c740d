using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace Cellora.Teams;

/// <summary>
/// A link over a web socket. It works on pool threads and in real time, so the server's pings are answered also while the frame
/// loop stands still.
/// </summary>
sealed class WebSocketLink : ISocketLink
{
    const string Ping = "2";
    const string Pong = "3";
    const int PieceSize = 16 << 10;

    /// <summary>A team's whole log comes in one frame.</summary>
    const int LongestFrame = 4 << 20;

    /// <summary>So many frames may wait for the main thread. Then we stop reading, and a flood fills no memory.</summary>
    const int MostUntold = 256;

    /// <summary>Closing may be the last thing that the program does, so it waits this long for its frames to leave.</summary>
    static readonly TimeSpan farewell = TimeSpan.FromMilliseconds(250);

    readonly Channel<OutgoingPacket> outgoing = Channel.CreateUnbounded<OutgoingPacket>();
    readonly CancellationTokenSource stop = new();
    readonly SemaphoreSlim untold = new(MostUntold);
    readonly ISocketListener listener;
    volatile bool isWriting;
    bool isClosed;

    public WebSocketLink(Uri address, ISocketListener listener)
    {
        this.listener = listener;
        _ = Task.Run(() => Run(address));
    }

    public void Send(OutgoingPacket packet) => outgoing.Writer.TryWrite(packet);

    public void Close()
    {
        isClosed = true;
        outgoing.Writer.TryComplete();
        SpinWait.SpinUntil(() => !isWriting, farewell);
        stop.CancelAfter(farewell); // the server's answer to the close may still come
    }

    async Task Run(Uri address)
    {
        var reason = "The server has closed the connection.";
        try
        {
            using var socket = new ClientWebSocket { Options = { Proxy = null, KeepAliveInterval = TimeSpan.Zero } };
            await socket.ConnectAsync(address, stop.Token);
            isWriting = true;
            _ = Write(socket);
            await Read(socket);
        }
        catch (Exception failure)
        {
            reason = failure is OperationCanceledException ? "The server has fallen silent." : failure.GetBaseException().Message;
        }
        outgoing.Writer.TryComplete();
        Tell(() => listener.OnLost(reason));
    }

    async Task Write(ClientWebSocket socket)
    {
        try
        {
            await foreach (var packet in outgoing.Reader.ReadAllAsync(stop.Token))
            {
                await socket.SendAsync(Encoding.UTF8.GetBytes(packet.Payload!), WebSocketMessageType.Text, true, stop.Token);
                foreach (var bytes in packet.Attachments ?? [])
                    await socket.SendAsync(bytes, WebSocketMessageType.Binary, true, stop.Token);
            }
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, stop.Token);
        }
        catch (Exception)
        {
            socket.Abort(); // the reader tells of it
        }
        isWriting = false;
    }

    async Task Read(ClientWebSocket socket)
    {
        using var silence = CancellationTokenSource.CreateLinkedTokenSource(stop.Token);
        var piece = new byte[PieceSize];
        Handshake? handshake = null;
        while (true)
        {
            silence.CancelAfter(handshake?.LongestSilence ?? Timeout.InfiniteTimeSpan);
            var (type, bytes) = await ReadFrame(socket, piece, silence.Token);
            silence.CancelAfter(Timeout.InfiniteTimeSpan);
            if (type == WebSocketMessageType.Close)
                return;

            var text = type == WebSocketMessageType.Text ? Encoding.UTF8.GetString(bytes) : null;
            if (text is ['0', ..])
                handshake ??= Handshake.Read(text[1..]);
            if (text == Ping)
                Send(new(Pong));
            else
                await Pass(text == null ? () => listener.OnBinary(bytes) : () => listener.OnText(text));
        }
    }

    static async Task<(WebSocketMessageType, byte[])> ReadFrame(WebSocket socket, Memory<byte> piece, CancellationToken stop)
    {
        using var frame = new MemoryStream();
        while (true)
        {
            var read = await socket.ReceiveAsync(piece, stop);
            frame.Write(piece.Span[..read.Count]);
            if (frame.Length > LongestFrame)
                throw new InvalidDataException("The server's frame is too long.");
            if (read.EndOfMessage)
                return (read.MessageType, frame.ToArray());
        }
    }

    async Task Pass(Action frame)
    {
        await untold.WaitAsync(stop.Token);
        Tell(() =>
        {
            untold.Release();
            frame();
        });
    }

    void Tell(Action news) => Frames.Post(() =>
    {
        if (!isClosed)
            news();
    });
}
