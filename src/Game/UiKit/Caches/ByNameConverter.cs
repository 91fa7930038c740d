using System.Text.Json;
using System.Text.Json.Serialization;

namespace Cellora;

/// <summary>Reads a name in a shipped file as the thing that has it.</summary>
sealed class ByNameConverter<T>(Func<string, T?> find) : JsonConverter<T> where T : class
{
    public override T Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        find(reader.GetString()!) ?? throw new JsonException($"There is no {typeof(T).Name} '{reader.GetString()}'.");

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
        throw new NotSupportedException("The game doesn't write its shipped files.");
}
