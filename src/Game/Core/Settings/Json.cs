using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Cellora;

/// <summary>
/// How the game reads and writes JSON: public fields, then properties, under their own names; enumerations as numbers and missing
/// values as null. Readers find a member in any letter case and pass over what a record doesn't have.
/// Only the player's records have a form of their own, see <see cref="RecordJsonWriter"/>.
/// </summary>
static class Json
{
    /// <summary>Whoever needs other settings starts from a copy of these.</summary>
    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, // texts go to servers and preferences, never into a web page
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { PutFieldsFirst } },
        Converters = { new Int32Converter() },
    };

    public static string Write(object? value) => JsonSerializer.Serialize(value, Options);

    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Options);

    static void PutFieldsFirst(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
            member.Order = member.AttributeProvider is FieldInfo ? 0 : 1;
    }
}
