using System.Text.Json;
using System.Text.Json.Serialization;

namespace Cellora;

/// <summary>
/// A text of another player's in a server's answer. It is hostile: whatever the server lets through, we take hardly more than a
/// game can type, so that no list is held up by it.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
sealed class OthersTextAttribute(int longest) : JsonConverterAttribute
{
    /// <summary>A player types 16 letters, a team's founder 20.</summary>
    public const int Name = 24;

    /// <summary>90 letters, or two names in a line of the system's.</summary>
    public const int Line = 96;

    /// <summary>100 letters.</summary>
    public const int Description = 120;

    /// <summary>All others are one line, so that none fills the screen with its breaks.</summary>
    public bool HasLines { get; init; }

    public override JsonConverter CreateConverter(Type typeToConvert) => new Converter(longest, HasLines);

    public static string Tidy(string text, int longest, bool hasLines = false)
    {
        if (text.Length > longest)
            text = string.Concat(text.AsSpan(0, char.IsHighSurrogate(text[longest - 1]) ? longest - 1 : longest), "…");
        return hasLines ? text : text.ReplaceLineEndings(" ");
    }

    sealed class Converter(int longest, bool hasLines) : JsonConverter<string>
    {
        public override string? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            JsonSerializer.Deserialize<string>(ref reader, options) is { } text ? Tidy(text, longest, hasLines) : null;

        public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value);
    }
}
