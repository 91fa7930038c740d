/*
 * Reads text frames at once and holds back those that announce binary ones. Decode takes a frame
 * apart and returns its packet, or stores it in PacketWithAttachment and answers with the empty
 * packet. Each binary frame is then added to the stored packet, and the last one sends it through
 * Merge, which puts the bytes into the JSON and reads the arguments. Because of this state, the
 * frames must arrive in the order in which they were sent.
 */
using System.Text;
using System.Text.Json;

namespace Cellora.Teams;

/// <summary>
/// Reads and writes revision 5 of Socket.IO. It serves one connection, one call at a time. A frame that makes no sense is logged,
/// and reads as the empty packet.
/// </summary>
sealed partial class SocketIOPacketParser(JsonSerializerOptions? settings = null) : IPacketParser
{
    /// <summary>The count comes from outside, and decides how much we keep in memory.</summary>
    public const int MostAttachments = 16;

    readonly JsonSerializerOptions settings = settings ?? Json.Options;

    public IncomingPacket PacketWithAttachment { get; private set; } = IncomingPacket.Empty;

    public IncomingPacket Parse(SocketManager manager, string text) => Decode(manager, text) ?? IncomingPacket.Empty;

    public IncomingPacket Parse(SocketManager manager, ArraySegment<byte> data, TransportEventType transportEvent = default)
    {
        if (PacketWithAttachment is not { AttachmentCount: > 0 } packet)
            return IncomingPacket.Empty; // nobody has announced it

        // The segment is only a view of the caller's buffer, so its bytes must stay unchanged
        // until the last attachment has come.
        PacketWithAttachment = packet = packet with { Attachments = [.. packet.Attachments ?? [], data] };
        if (packet.Attachments.Count < packet.AttachmentCount)
            return IncomingPacket.Empty;

        // Cleared before the merge, so that a packet whose merge fails does not go on waiting.
        PacketWithAttachment = IncomingPacket.Empty;
        return manager.Parser.MergeAttachments(manager, packet);
    }

    public IncomingPacket MergeAttachments(SocketManager manager, IncomingPacket packet) =>
        Merge(manager, packet) ?? IncomingPacket.Empty;

    [Guarded]
    IncomingPacket? Decode(SocketManager manager, string text)
    {
        var frame = new ParseState(text);
        var packet = new IncomingPacket(frame.TransportEvent, frame.SocketIOEvent, frame.Namespace, frame.Id)
        {
            AttachmentCount = frame.Attachments,
        };
        // A connect packet without a payload has no JSON to read. A binary acknowledgement is left
        // unread here, because its arguments need the attachments.
        packet = frame.SocketIOEvent switch
        {
            SocketIOEventType.Unknown => packet with { DecodedArg = frame.Payload },
            SocketIOEventType.Connect when frame.Payload == "" => packet,
            SocketIOEventType.Disconnect or SocketIOEventType.BinaryAck => packet,
            _ => WithData(manager, packet, frame.Payload),
        };
        if (frame.Attachments < 1)
            return packet;

        PacketWithAttachment = IncomingPacket.Empty; // what follows is not for the one that has waited so far
        // With a count of 17 this throws after the old packet was cleared, so nothing waits and
        // the binary frames that follow are ignored.
        ArgumentOutOfRangeException.ThrowIfGreaterThan(frame.Attachments, MostAttachments);
        // The raw text is kept as the argument because Merge needs it to fill in the bytes.
        PacketWithAttachment = packet with { DecodedArg = frame.Payload };
        return IncomingPacket.Empty;
    }

    [Guarded]
    IncomingPacket? Merge(SocketManager manager, IncomingPacket packet)
    {
        var payload = new StringBuilder(packet.DecodedArg as string);
        // The bytes 1 and 2 of attachment 0 turn {"_placeholder":true,"num":0} into "AQI=", which
        // the serializer can read as a byte array. The match is on the exact text, with the keys
        // in this order and no spaces.
        foreach (var (index, bytes) in (packet.Attachments ?? []).Index())
            payload.Replace(
                FormattableString.Invariant($$"""{"_placeholder":true,"num":{{index}}}"""),
                $"\"{Convert.ToBase64String(bytes)}\"");
        return WithData(manager, packet with { DecodedArg = null }, payload.ToString());
    }

    IncomingPacket WithData(SocketManager manager, IncomingPacket packet, string payload)
    {
        var (name, args) = ReadData(manager, packet, payload);
        packet = packet with { EventName = name };
        // When the arguments are null, both properties stay as they were, which is why Merge
        // clears the raw text first.
        return args is [var only] ? packet with { DecodedArg = only } : packet with { DecodedArgs = args };
    }
}
