using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Cellora;

/// <summary>JSON without members that have no value, and with enumerations by their names.</summary>
[Guarded(GuardFamily.Utility)]
sealed class LibrarySimpleJsonSerializer : ISimpleJsonSerializer
{
    static readonly JsonSerializerOptions settings = new(Json.With(new JsonStringEnumConverter(), new JsonObjectConverter()))
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        TypeInfoResolver = Json.Options.TypeInfoResolver!.WithAddedModifier(KeepWhereNull),
    };

    static readonly JsonSerializerOptions pretty = new(settings) { WriteIndented = true };

    public string? Serialize(object? o) => JsonSerializer.Serialize(o, settings);

    public string? SerializePretty(object? o) => JsonSerializer.Serialize(o, pretty);

    public T? Deserialize<T>(string jsonString) => JsonSerializer.Deserialize<T>(jsonString, settings);

    static void KeepWhereNull(JsonTypeInfo type)
    {
        if (type.CreateObject == null) // made from its members, so there is nothing to keep
            return;
        foreach (var member in type.Properties)
            JsonMembers.KeepWhereNull(member);
    }
}
