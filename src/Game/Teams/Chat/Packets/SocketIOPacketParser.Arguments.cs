/*
 * Turns the payload of a packet into an event name and typed arguments. ReadData chooses the way
 * by the packet's kind: events and acknowledgements come as a JSON list, the data of a connect
 * packet as bare values in a row. Both ways meet in Fill, which asks the socket for the parameter
 * types known under that name and has a value read for them. Where no types are known, the
 * arguments are null.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Cellora.Teams;

// Arguments are read as the types that an event's first callback takes.
partial class SocketIOPacketParser
{
    [Guarded]
    (string? Name, object?[]? Args) ReadData(SocketManager manager, IncomingPacket packet, string payload)
    {
        var (socket, name) = (manager.SocketOf(packet.Namespace), packet.EventName);
        switch (packet.SocketIOEvent)
        {
            case SocketIOEventType.Unknown or SocketIOEventType.Disconnect:
                return (name, null);
            case SocketIOEventType.ConnectError when payload[0] != '{':
                return (name, [new SocketFailure(payload)]);
            case SocketIOEventType.Connect or SocketIOEventType.ConnectError:
                return (name, ReadParameters(socket, name, payload));
            case SocketIOEventType.Ack or SocketIOEventType.BinaryAck:
                // An acknowledgement carries no name, so its callback is looked up under one made
                // from the id: 12 gives "ack 12". No name stands in its list either, so the
                // arguments start at 0.
                name = SocketEventNames.OfAcknowledgement(packet.Id);
                return (name, JsonValidator.Validate(payload) ? ReadParameters(socket, name, ListOf(payload), 0) : null);
            default:
                return ReadEvent(socket, packet, payload);
        }
    }

    (string? Name, object?[]? Args) ReadEvent(EventSocket? socket, IncomingPacket packet, string payload)
    {
        var values = JsonValidator.Validate(payload) ? ListOf(payload) : throw new JsonException("The event is no JSON list.");
        // In ["chat","hi",3] the name is "chat", and the arguments start at index 1.
        var name = values is [var first, ..] ? first.ToString() : packet.EventName;
        // While binary frames are still to come, only the name is read. Merge comes back here with
        // the attachments set, and then the arguments are read too.
        var isWhole = packet.AttachmentCount == 0 || packet.Attachments != null;
        return (name, isWhole ? ReadParameters(socket, name, values, 1) : null);
    }

    List<JsonElement> ListOf(string payload) => Json.Read<List<JsonElement>>(payload, settings)!;

    /// <summary>From JSON values that follow each other in a text.</summary>
    [Guarded]
    object?[]? ReadParameters(EventSocket? socket, string? name, string payload)
    {
        var rest = Encoding.UTF8.GetBytes(payload).AsMemory();
        return Fill(socket, name, type =>
        {
            var reader = new Utf8JsonReader(rest.Span);
            var value = JsonSerializer.Deserialize(ref reader, type, settings);
            // The reader stops after one value. Cutting off the bytes it consumed lets the next
            // type begin at the next value.
            rest = rest[(int)reader.BytesConsumed..];
            return value;
        });
    }

    /// <summary>From the values of a list. With too few of them there are no arguments at all.</summary>
    [Guarded]
    object?[]? ReadParameters(EventSocket? socket, string? name, List<JsonElement> values, int next) => next < values.Count
        ? Fill(socket, name, type => type == typeof(Placeholder) ? new Placeholder() : ConvertTo(type, values[next++]))
        : null;

    static object?[]? Fill(EventSocket? socket, string? name, Func<Type, object?> read)
    {
        if (socket?.ParameterTypesOf(name) is not { Length: > 0 } types)
            return null;
        // The socket and its manager use up no value of the payload, so a callback that takes
        // (EventSocket, string) still gets the first argument as its string.
        return Array.ConvertAll(types, type =>
            type == typeof(EventSocket) ? socket : type == typeof(SocketManager) ? socket.Manager : read(type));
    }

    [Guarded]
    object? ConvertTo(Type type, JsonElement value)
    {
        // Convert.ChangeType cannot produce a nullable type, so int? is read as int.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (value.ValueKind == JsonValueKind.Null)
            return null;
        // The text of the value is a name or a number, and Enum.Parse takes both.
        if (type.IsEnum)
            return Enum.Parse(type, value.ToString(), ignoreCase: true);
        if (type.IsPrimitive)
            return Convert.ChangeType(PlainOf(value), type, CultureInfo.InvariantCulture);
        // A string parameter accepts other kinds of value too: for an object it gets the JSON
        // text.
        return type == typeof(string) ? value.ToString() : value.Deserialize(type, settings);
    }

    static object? PlainOf(JsonElement value) => value.Deserialize<object>(Json.Plain);
}
