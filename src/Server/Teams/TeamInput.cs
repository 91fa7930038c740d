using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Cellora.Server;

/// <summary>
/// The fields of a call about teams or scores that are more than a text. What is wrong with one makes the call malformed.
/// </summary>
static class TeamInput
{
    // Little more than a game can type: 20 letters for a name and 100 for a description.
    public const int LongestName = 24;
    const int LongestText = 120;
    const int LongestMetaData = 1000;

    /// <summary>A description or a search, with whatever a player may have typed.</summary>
    public static string Typed(this Call call, string name) => call.OptionalText(name, LongestText);

    /// <param name="known">The name so far. Older servers took one that nobody sees, and the player may keep it.</param>
    public static string Name(this Call call, string name, string? known = null) =>
        call.OptionalText(name, LongestName) is var text && (text == known || !IsBlank(text))
            ? text
            : throw Refusal.Malformed($"{name} is blank");

    /// <summary>Whether nobody sees it: only blanks, marks without a letter, and signs that steer others.</summary>
    public static bool IsBlank(string text) => text.EnumerateRunes().All(static sign =>
        Rune.GetUnicodeCategory(sign) is (>= UnicodeCategory.NonSpacingMark and <= UnicodeCategory.EnclosingMark)
            or (>= UnicodeCategory.SpaceSeparator and <= UnicodeCategory.Format)
        || sign.Value is 0x115F or 0x1160 or 0x3164 or 0xFFA0 or 0x2800); // Hangul's fillers, braille without a dot

    public static int Count(this Call call, string name) =>
        call.Json.TryGetProperty(name, out var member) && member.ValueKind == JsonValueKind.Number
        && member.TryGetInt32(out var number) && number >= 0
            ? number
            : throw Refusal.Malformed($"{name} is no count");

    public static Newcomer Newcomer(this Call call, string nameField, string? knownName = null) =>
        new(call.UserId, call.Name(nameField, knownName), call.Count("score1"), call.Count("score2"));

    public static bool IsPrivate(this Call call) => call.Text("type") switch
    {
        "Open" => false,
        "Private" => true,
        _ => throw Refusal.Malformed("unknown type"),
    };

    /// <summary>Texts only: it goes to every game that lists the team, and they could read nothing else.</summary>
    public static string MetaData(this Call call)
    {
        var text = call.Json.TryGetProperty("metaData", out var member) ? member.GetRawText() : "null";
        try
        {
            return text.Length <= LongestMetaData
                ? JsonSerializer.Serialize(JsonSerializer.Deserialize<Dictionary<string, string>>(text) ?? [])
                : throw Refusal.Malformed("metaData is too long");
        }
        catch (JsonException)
        {
            throw Refusal.Malformed("metaData is no map of texts");
        }
    }
}
