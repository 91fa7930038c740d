/*
 * Builds the frames to send: the digits of the kind, the count of attachments, the namespace, the
 * id and the payload, in the order in which ParseState takes them apart. Byte arrays are taken out
 * of the arguments first, because they change the kind and their count stands in the header. The
 * calls share one builder, so they must not overlap.
 */
using System.Globalization;
using System.Text;

namespace Cellora.Teams;

partial class SocketIOPacketParser
{
    readonly StringBuilder builder = new();

    [Guarded]
    public OutgoingPacket CreateOutgoing(TransportEventType transportEvent, string? payload) =>
        new(FormattableString.Invariant($"{(int)transportEvent}{payload}"));

    public OutgoingPacket CreateOutgoing(EventSocket socket, SocketIOEventType type, int id, string? name, object? arg) =>
        CreateOutgoing(socket, type, id, name, arg == null ? null : [arg]);

    [Guarded]
    public OutgoingPacket CreateOutgoing(EventSocket socket, SocketIOEventType type, int id, string? name, object?[]? args)
    {
        args ??= [];
        // Only arguments that are byte arrays themselves are found, not those inside another
        // object.
        var attachments = type is SocketIOEventType.Event or SocketIOEventType.Ack ? CreatePlaceholders(args) : null;
        if (attachments != null)
            type = type == SocketIOEventType.Event ? SocketIOEventType.BinaryEvent : SocketIOEventType.BinaryAck;

        builder.Clear().Append(CultureInfo.InvariantCulture, $"{(int)TransportEventType.Message}{(int)type}");
        if (type is SocketIOEventType.BinaryEvent or SocketIOEventType.BinaryAck)
            builder.Append(CultureInfo.InvariantCulture, $"{attachments?.Count ?? 0}-");

        // The payload is needed before the namespace is written, because the comma depends on it:
        // a disconnect without an id is "41/team", an event with id 12 is "42/team,12" and then
        // its list.
        var payload = PayloadOf(type, name, args);
        if (socket.Namespace != EventSocket.Root)
            builder.Append(socket.Namespace).Append(id >= 0 || payload != "" ? "," : "");
        if (id >= 0)
            builder.Append(CultureInfo.InvariantCulture, $"{id}");
        return new(builder.Append(payload).ToString(), attachments);
    }

    /// <summary>Takes the byte arrays out of the arguments. Nothing when there are none.</summary>
    static List<byte[]>? CreatePlaceholders(object?[] args)
    {
        List<byte[]>? attachments = null;
        for (var i = 0; i < args.Length; i++)
        {
            if (args[i] is not byte[] bytes)
                continue;
            (attachments ??= []).Add(bytes);
            // The number counts attachments, not arguments: in ("a", bytes, "b", bytes) the two
            // get 0 and 1, their places in the list.
            args[i] = new Placeholder(true, attachments.Count - 1);
        }
        return attachments;
    }

    /// <summary>
    /// The name of an event goes in front of its arguments, where ReadEvent looks for it: "chat"
    /// with "hi" gives ["chat","hi"].
    /// </summary>
    string PayloadOf(SocketIOEventType type, string? name, object?[] args) => type switch
    {
        SocketIOEventType.Connect or SocketIOEventType.ConnectError => args is [var first, ..] ? Json.Write(first, settings) : "",
        SocketIOEventType.Disconnect => "",
        SocketIOEventType.Ack or SocketIOEventType.BinaryAck => args is [var first, ..] ? Json.Write(first, settings) : "[]",
        _ => Json.Write(string.IsNullOrEmpty(name) ? args : [name, .. args], settings),
    };
}
