/*
 * Builds objects from JSON text by reflection. Read puts a Utf8JsonReader on the first token and
 * hands it to ReadValue, which picks the conversion by the token and the wanted type; ReadArray
 * and ReadObject call it again for what they contain. The reader is a struct and goes by
 * reference, since otherwise only a copy would move on. Each method leaves it on the last token of
 * its value.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Cellora;

/// <summary>
/// Reads what <see cref="RecordJsonWriter"/> wrote, in any version of the game: fields that the text doesn't name keep
/// their defaults, and members without a field are passed over.
/// </summary>
static class RecordJsonReader
{
    public static T? Read<T>(string text) where T : class => (T?)Read(text, typeof(T));

    static object? Read(string text, Type type)
    {
        var json = new Utf8JsonReader(Encoding.UTF8.GetBytes(text));
        json.Read();
        var value = ReadValue(ref json, type);
        json.Read(); // fails when anything follows the value
        return value;
    }

    /// <summary>
    /// Numbers other than floats pass through double, which holds every int exactly. For an int
    /// field 2.5 becomes 2, and 3000000000 throws an OverflowException.
    /// </summary>
    static object? ReadValue(ref Utf8JsonReader json, Type type) => json.TokenType switch
    {
        JsonTokenType.Null => null,
        JsonTokenType.String when type.IsArray => Read(JsonFileSystem.Read(json.GetString()!), type), // a list in its own file
        JsonTokenType.String => json.GetString(),
        JsonTokenType.True or JsonTokenType.False => Convert.ChangeType(json.GetBoolean(), type, CultureInfo.InvariantCulture),
        JsonTokenType.Number when type == typeof(float) => json.GetSingle(),
        JsonTokenType.Number => Convert.ChangeType(json.GetDouble(), type, CultureInfo.InvariantCulture),
        JsonTokenType.StartArray => ReadArray(ref json, type.GetElementType()!),
        _ => ReadObject(ref json, type),
    };

    static Array ReadArray(ref Utf8JsonReader json, Type type)
    {
        var all = new List<object?>();
        while (json.Read() && json.TokenType != JsonTokenType.EndArray)
            all.Add(ReadValue(ref json, type));
        // Made only now, because an array needs its length first. A null element in a list of
        // numbers becomes 0.
        var array = Array.CreateInstance(type, all.Count);
        for (var i = 0; i < all.Count; i++)
            array.SetValue(all[i], i);
        return array;
    }

    static object ReadObject(ref Utf8JsonReader json, Type type)
    {
        var value = Activator.CreateInstance(type)!;
        while (json.Read() && json.TokenType != JsonTokenType.EndObject)
        {
            // Finds public fields only, by their exact name.
            var field = type.GetField(json.GetString()!);
            // Goes from the name to its value, so that Skip passes over a whole object or list.
            json.Read();
            if (field == null)
                json.Skip();
            else if (json.TokenType != JsonTokenType.Null)
                field.SetValue(value, ReadValue(ref json, field.FieldType));
        }
        return value;
    }
}
