using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Cellora;

/// <summary>JSON without members that have no value, and with enumerations by their names.</summary>
[Guarded(GuardFamily.Utility)]
public sealed class LibrarySimpleJsonSerializer : ISimpleJsonSerializer
{
    static readonly JsonSerializerOptions settings = new(Json.Options)
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        TypeInfoResolver = Json.Options.TypeInfoResolver!.WithAddedModifier(KeepWhereNull),
        Converters = { new JsonStringEnumConverter(), new JsonObjectConverter() },
    };

    static readonly JsonSerializerOptions pretty = new(settings) { WriteIndented = true };

    public string? Serialize(object? o) => JsonSerializer.Serialize(o, settings);

    public string? SerializePretty(object? o) => JsonSerializer.Serialize(o, pretty);

    public T? Deserialize<T>(string jsonString) => JsonSerializer.Deserialize<T>(jsonString, settings);

    /// <summary>A null in the text leaves a member as the constructor made it.</summary>
    static void KeepWhereNull(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
            if (member.Set is { } set)
                member.Set = (record, value) =>
                {
                    if (value != null)
                        set(record, value);
                };
    }
}
