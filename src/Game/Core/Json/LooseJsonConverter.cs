using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Cellora;

/// <summary>
/// Servers and hand-written settings are careless about types: 12 for a text, "12" or 12.0 for a whole number, "true" or 1 for a
/// truth value, an enumeration by its name. All of these are read; what is written has the exact form.
/// </summary>
sealed class LooseJsonConverter : JsonConverterFactory
{
    public override bool CanConvert(Type typeToConvert) =>
        Type.GetTypeCode(typeToConvert) is TypeCode.String or TypeCode.Boolean or >= TypeCode.SByte and <= TypeCode.UInt64;

    public override JsonConverter CreateConverter(Type typeToConvert, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Loose<>).MakeGenericType(typeToConvert))!;

    /// <summary>None when the text can't mean such a value.</summary>
    static object? Parse(string text, Type type)
    {
        if (type == typeof(string))
            return text;
        if (type.IsEnum && Enum.TryParse(type, text, ignoreCase: true, out var named))
            return named;
        if (type == typeof(bool) && bool.TryParse(text, out var truth))
            return truth;
        if (!decimal.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) || !decimal.IsInteger(number))
            return null;

        try
        {
            var value = Convert.ChangeType(number, Type.GetTypeCode(type), CultureInfo.InvariantCulture);
            return type.IsEnum ? Enum.ToObject(type, value) : value;
        }
        catch (OverflowException)
        {
            return null;
        }
    }

    sealed class Loose<T> : JsonConverter<T> where T : notnull
    {
        readonly JsonConverter<T> exact = (JsonConverter<T>)JsonSerializerOptions.Default.GetConverter(typeof(T));

        public override T? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            if (reader.TokenType == JsonTokenType.Null)
                return default;

            var text = reader.TokenType switch
            {
                JsonTokenType.String => reader.GetString()!,
                JsonTokenType.Number => JsonElement.ParseValue(ref reader).GetRawText(),
                JsonTokenType.True => "true",
                JsonTokenType.False => "false",
                _ => throw new JsonException(), // without a message it gets one that names the member, line and column
            };
            return Parse(text, typeof(T)) is T value ? value : throw new JsonException();
        }

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            exact.Write(writer, value, options);

        public override T ReadAsPropertyName(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            exact.ReadAsPropertyName(ref reader, typeToConvert, options);

        public override void WriteAsPropertyName(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            exact.WriteAsPropertyName(writer, value, options);
    }
}
