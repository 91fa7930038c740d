using System.Globalization;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>
/// Finds the typeface for every character: the game's own where it has the glyph, else one that is installed on this system.
/// Nothing is opened before a text needs it.
/// </summary>
[OutlivesReset]
static class Typefaces
{
    /// <summary>Of the game's own font, as parts of its size. Other typefaces keep to them, so that lines never jump.</summary>
    public const float Ascent = 0.96875f, LineHeight = 1.21f;

    /// <summary>
    /// A search through the system's fonts takes a good part of a millisecond, and a stranger's text can ask for thousands. So a
    /// frame makes only so many, and few in vain for one script. What it leaves out is found when the text is next set.
    /// </summary>
    const int MostSearches = 12, MostFailures = 3;

    static readonly Dictionary<int, List<Typeface>> byWeight = [];
    static readonly HashSet<Rune> missing = [];
    static readonly HashSet<Script> reported = [];
    static readonly Dictionary<Script, int> failures = [];
    static readonly Lazy<Typeface?> emoji = new(FindEmoji);
    static int frame;

    /// <summary>Through the system's fonts, in this frame.</summary>
    public static int Searches { get; private set; }

    /// <inheritdoc cref="For(ReadOnlySpan{char}, int, out bool)"/>
    public static Typeface For(ReadOnlySpan<char> character, int weight) => For(character, weight, out _);

    /// <summary>For one character together with the marks that sit on it.</summary>
    /// <param name="character">Only one.</param>
    /// <param name="weight">Of the letters.</param>
    /// <param name="isFound">If not, there is only an empty box to draw.</param>
    public static Typeface For(ReadOnlySpan<char> character, int weight, out bool isFound)
    {
        isFound = true;
        Rune.DecodeFromUtf16(character, out var first, out _);
        if (IsEmoji(first, character) && emoji.Value is { } coloured && coloured.Has(first))
            return coloured; // the game's font and many others have a heart too, but in the colour of the text

        if (!byWeight.TryGetValue(weight, out var known))
            byWeight[weight] = known = [new(FontFiles.Load(weight), weight)];

        var own = known[0];
        foreach (var rune in character.EnumerateRunes())
            if (!own.Has(rune) && !IsInvisible(rune))
            {
                var other = missing.Contains(rune) || IsNoSign(rune) ? null : Opened(known, rune) ?? Installed(rune, weight);
                isFound = other is not null;
                return other ?? own;
            }
        return own;
    }

    /// <summary>A plain loop, for this runs with each letter of a foreign text.</summary>
    static Typeface? Opened(List<Typeface> known, Rune rune)
    {
        foreach (var typeface in known)
            if (typeface.Has(rune))
                return typeface;
        return null;
    }

    /// <summary>A selector behind a sign says whether it is meant as a picture or as a letter. Without one the heart is red.</summary>
    static bool IsEmoji(Rune first, ReadOnlySpan<char> character) =>
        character.Contains('\uFE0F') || first.Value is 0x2764 or >= 0x1F000 and <= 0x1FAFF && !character.Contains('\uFE0E');

    /// <summary>Asks for a sign that hardly any other font has.</summary>
    static Typeface? FindEmoji() =>
        SKFontManager.Default.MatchCharacter(null, SKFontStyle.Normal, ["und-Zsye"], 0x1F984) is { } file ? new(file, 400) : null;

    /// <summary>Joiners, direction marks and the like steer the shaping and have no picture of their own.</summary>
    static bool IsInvisible(Rune rune) => Rune.GetUnicodeCategory(rune) is UnicodeCategory.Format or UnicodeCategory.Control
        || rune.Value is >= 0xFE00 and <= 0xFE0F;

    /// <summary>Most numbers stand for nothing yet, so no font has a picture for them.</summary>
    static bool IsNoSign(Rune rune) => Rune.GetUnicodeCategory(rune) is UnicodeCategory.OtherNotAssigned;

    static Typeface? Installed(Rune rune, int weight)
    {
        if (frame != Clock.Frame)
        {
            (frame, Searches) = (Clock.Frame, 0);
            failures.Clear();
        }
        var script = UnicodeFunctions.Default.GetScript(rune.Value);
        if (Searches == MostSearches || failures.GetValueOrDefault(script) == MostFailures)
            return null;

        Searches++;
        string[] languages = [CultureInfo.CurrentUICulture.Name]; // Chinese and Japanese draw some shared characters differently
        var file = SKFontManager.Default.MatchCharacter(
            null, weight, (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright, languages, rune.Value);
        if (file is not null && new Typeface(file, weight) is var found && found.Has(rune))
        {
            byWeight[weight].Add(found);
            return found;
        }

        missing.Add(rune);
        failures[script] = failures.GetValueOrDefault(script) + 1;
        if (reported.Add(script))
            Log.Warning($"No installed font has '{rune}' (U+{rune.Value:X4}); install one for the script {script}.");
        return null;
    }
}
