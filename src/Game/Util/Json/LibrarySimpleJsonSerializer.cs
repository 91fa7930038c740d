using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Cellora;

/// <summary>JSON without members that have no value, and with enumerations by their names.</summary>
[Guarded(GuardFamily.Utility)]
sealed class LibrarySimpleJsonSerializer : ISimpleJsonSerializer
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

    /// <summary>A null in the text leaves a member as the constructor made it, also where the member can't be null.</summary>
    static void KeepWhereNull(JsonTypeInfo type)
    {
        if (type.CreateObject == null) // made from its members, so there is nothing to keep
            return;
        for (var i = 0; i < type.Properties.Count; i++)
        {
            if (type.Properties[i].Set is not { } set)
                continue;
            type.Properties[i] = Optional(type, type.Properties[i]);
            type.Properties[i].Set = (record, value) =>
            {
                if (value != null)
                    set(record, value);
            };
        }
    }

    static JsonPropertyInfo Optional(JsonTypeInfo type, JsonPropertyInfo member)
    {
        if (!member.PropertyType.IsValueType || Nullable.GetUnderlyingType(member.PropertyType) != null)
            return member;
        var optional = type.CreateJsonPropertyInfo(typeof(Nullable<>).MakeGenericType(member.PropertyType), member.Name);
        (optional.Get, optional.Order) = (member.Get, member.Order);
        return optional;
    }
}
