using System.Text.Json;
using System.Text.Json.Serialization;

namespace Cellora;

/// <summary>Maps of any values keep their empty ones, whatever the settings say of records.</summary>
sealed class JsonObjectConverter : JsonConverter<Dictionary<string, object?>>
{
    public override Dictionary<string, object?>? Read(
        ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        JsonSerializer.Deserialize<Dictionary<string, object?>>(ref reader, Json.Options);

    public override void Write(Utf8JsonWriter writer, Dictionary<string, object?> value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, value, Json.Options);
}
