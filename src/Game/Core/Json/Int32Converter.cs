using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Cellora;

/// <summary>Reads what may be any value as a plain one: whole numbers as int, or as long where an int is too small.</summary>
class Int32Converter : JsonConverter<object>
{
    public override object? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        reader.TokenType switch
        {
            JsonTokenType.True or JsonTokenType.False => reader.GetBoolean(),
            JsonTokenType.String => reader.GetString(),
            JsonTokenType.Number when reader.TryGetInt32(out var number) => number,
            JsonTokenType.Number when reader.TryGetInt64(out var number) => number,
            JsonTokenType.Number => reader.GetDouble(),
            _ => (object?)JsonNode.Parse(ref reader), // the cast keeps the numbers above from becoming nodes as well
        };

    public override void Write(Utf8JsonWriter writer, object value, JsonSerializerOptions options)
    {
        if (value.GetType() is var type && type != typeof(object))
        {
            JsonSerializer.Serialize(writer, value, type, options);
            return;
        }
        writer.WriteStartObject(); // nothing but an object, which would lead back here for ever
        writer.WriteEndObject();
    }
}
