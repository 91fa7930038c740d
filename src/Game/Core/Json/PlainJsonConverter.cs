using System.Text.Json;

namespace Cellora;

/// <summary>Reads any value without nodes: every whole number as a long, maps in the order of the text.</summary>
sealed class PlainJsonConverter : Int32Converter
{
    public override object? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        reader.TokenType switch
        {
            JsonTokenType.StartObject => JsonSerializer.Deserialize<Dictionary<string, object?>>(ref reader, options),
            JsonTokenType.StartArray => JsonSerializer.Deserialize<List<object?>>(ref reader, options),
            JsonTokenType.Number when reader.TryGetInt64(out var number) => number,
            _ => base.Read(ref reader, typeToConvert, options),
        };
}
