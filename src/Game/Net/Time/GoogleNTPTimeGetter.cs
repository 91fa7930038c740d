/*
 * Asks a time server over UDP instead of going through Ask. GetTime resolves the host, lets
 * Exchange send one packet and wait for the answer, and has ParseNetworkTime turn the transmit
 * timestamp in it into a UTC time. Lookup errors, socket errors and a time-out end with isSuccess
 * false, and the time beside it must then not be used.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace Cellora.Net;

/// <summary>A public SNTP service (RFC 4330).</summary>
sealed class GoogleNTPTimeGetter(string host, int port = 123) : BaseTimeGetter
{
    const int PacketSize = 48;
    const int TransmitTimestamp = 40;

    /// <summary>No leap second, version 3, asked by a client.</summary>
    const byte ClientRequest = 0x1B;
    const int TimeoutMilliseconds = 500;

    static readonly DateTime epoch = new(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public override async Task<(bool isSuccess, DateTime time, float jumpSec)> GetTime()
    {
        try
        {
            var addresses = host == "" ? [] : await NetRequest.Transport.Resolve(host);
            // Only the first address is tried, and the exchange runs off the calling thread.
            if (addresses is not [var address, ..]
                || await Task.Run(() => Exchange(new IPEndPoint(address, port))) is not { } answer)
                return default;
            var (isSuccess, time) = ParseNetworkTime(answer);
            return (isSuccess, time, 0);
        }
        catch (Exception exception) when (exception is SocketException or OperationCanceledException or ArgumentException)
        {
            return default;
        }
    }

    /// <summary>A server that doesn't know the time sends zeros.</summary>
    public static (bool isSuccess, DateTime time) ParseNetworkTime(byte[] packet)
    {
        // The packet needs at least 48 bytes: four for the whole seconds since 1900 from offset
        // 40, then four for the fraction in units of 1/2^32 second.
        long seconds = BinaryPrimitives.ReadUInt32BigEndian(packet.AsSpan(TransmitTimestamp));
        long fraction = BinaryPrimitives.ReadUInt32BigEndian(packet.AsSpan(TransmitTimestamp + 4));
        // The fraction is multiplied before the shift so that its milliseconds survive:
        // 0x80000000, half a second, gives 2147483648 * 1000 >> 32 = 500. Both products fit in a
        // long.
        var milliseconds = seconds * 1000 + (fraction * 1000 >> 32);
        return milliseconds == 0 ? (false, Clock.UtcNow) : (true, epoch.AddMilliseconds(milliseconds));
    }

    static async Task<byte[]?> Exchange(IPEndPoint server)
    {
        var packet = new byte[PacketSize];
        packet[0] = ClientRequest;
        using var socket = new Socket(server.AddressFamily, SocketType.Dgram, ProtocolType.Udp);
        // One limit covers all three steps; when it runs out, the cancellation is caught in
        // GetTime.
        using var timeout = new CancellationTokenSource(TimeoutMilliseconds);
        // Connecting a UDP socket sends nothing but limits what it receives to this server.
        await socket.ConnectAsync(server, timeout.Token);
        await socket.SendAsync(packet, timeout.Token);
        return await socket.ReceiveAsync(packet, timeout.Token) == PacketSize ? packet : null;
    }
}
