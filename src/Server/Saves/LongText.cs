using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Cellora.Server;

/// <summary>
/// Writes a text piece by piece. At one go the writer makes room for the worst, and a text of megabytes takes thirty times its
/// length for a moment.
/// </summary>
sealed class LongText : JsonConverter<string>
{
    const int Piece = 4 << 10;

    static readonly JsonTypeInfo<string> kind = (JsonTypeInfo<string>)new JsonSerializerOptions
    {
        Converters = { new LongText() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver(),
    }.GetTypeInfo(typeof(string));

    public static JsonNode? Of(string text) => JsonValue.Create(text, kind);

    public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options)
    {
        for (var rest = value.AsSpan(); ; rest = rest[Piece..])
            if (rest.Length > Piece)
                writer.WriteStringValueSegment(rest[..Piece], isFinalSegment: false);
            else
            {
                writer.WriteStringValueSegment(rest, isFinalSegment: true);
                return;
            }
    }

    public override string Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        throw new NotSupportedException();
}
