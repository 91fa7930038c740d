using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Cellora.Server;

/// <summary>The text frames of Socket.IO 5 over Engine.IO 4, as far as the chat speaks them.</summary>
static class SocketFrames
{
    public const string Open = "0";
    public const string Close = "1";
    public const string Ping = "2";
    public const string Pong = "3";
    public const string Connect = "40";
    public const string Disconnect = "41";
    public const string Event = "42";
    public const string ConnectError = "44";

    // Frames go to games, never into a web page. Escaped, a Korean line would be twice as long.
    static readonly JsonSerializerOptions options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static byte[] Of(string head, JsonNode? payload = null) =>
        [.. Encoding.UTF8.GetBytes(head), .. payload == null ? [] : JsonSerializer.SerializeToUtf8Bytes(payload, options)];

    public static byte[] OfEvent(string name, JsonNode data) => Of(Event, new JsonArray(name, data));

    /// <summary>Games only log it: the code 0 tells them that the connection is still good.</summary>
    public static byte[] OfError(string reason) => OfEvent("error", new JsonObject { ["code"] = 0, ["message"] = reason });

    /// <summary>An event's name and the JSON of its argument. Nothing for any other frame.</summary>
    public static (string Name, string Argument)? ReadEvent(string frame)
    {
        if (!frame.StartsWith(Event, StringComparison.Ordinal))
            return null;
        try
        {
            // Digits before the list ask for an acknowledgement. Our answers are events.
            var values = JsonElement.Parse(frame.AsSpan(Event.Length).TrimStart("0123456789"));
            return values.GetArrayLength() >= 2 && values[0].GetString() is { } name ? (name, values[1].GetRawText()) : null;
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            return null;
        }
    }
}
