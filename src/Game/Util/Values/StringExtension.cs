using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;

namespace Cellora;

static class StringExtension
{
    /// <summary>The same number in every run, unlike the text's own hash code.</summary>
    [Guarded(GuardFamily.Utility, Failure = 0)]
    public static ulong Hash(this string str) => str.Aggregate(5381UL, static (hash, letter) => unchecked(hash * 33 + letter));

    /// <summary>Whether nobody sees it: only blanks, marks without a letter, and signs that steer others.</summary>
    public static bool IsBlank([NotNullWhen(false)] this string? str) => str?.EnumerateRunes().All(IsUnseen) ?? true;

    /// <summary>Says what kind of trace the text is. The console has no colours, so it stays as it is.</summary>
    public static string Color(this string str, DebugColor color) => str;

    /// <summary>Puts the log's prefix and postfix around the text, for the last time if they are to be cleared.</summary>
    public static string WrapLog(this string str, bool clearFixes = false)
    {
        var text = GlobalLogWrapper.Prefix + str + GlobalLogWrapper.Postfix;
        if (clearFixes)
            GlobalLogWrapper.Reset();
        return text;
    }

    /// <summary>The numbers that a text such as "1,3-5,8-" names. A range without an end goes on to the maximum.</summary>
    public static IEnumerable<int> QueryToIndices(this string query, int min = 0, int max = int.MaxValue - 1) =>
        query.Split(',', StringSplitOptions.RemoveEmptyEntries).SelectMany(part => PartToIndices(part, min, max));

    /// <summary>Hangul's fillers count as letters, and the braille pattern without a dot as a symbol.</summary>
    static bool IsUnseen(Rune sign) => Rune.GetUnicodeCategory(sign) is
        (>= UnicodeCategory.NonSpacingMark and <= UnicodeCategory.EnclosingMark)
        or (>= UnicodeCategory.SpaceSeparator and <= UnicodeCategory.Format)
        || sign.Value is 0x115F or 0x1160 or 0x3164 or 0xFFA0 or 0x2800;

    static IEnumerable<int> PartToIndices(string part, int start, int end)
    {
        if (IsNumber(part, out var single))
            return [single];

        var ends = part.Split('-');
        var problem =
            ends.Length != 2 ? $"The part is not two values joined by a hyphen: {part}"
            : ends[0] != "" && !IsNumber(ends[0], out start) ? $"The text before the hyphen is not a number: {part} -> {ends[0]}"
            : ends[1] != "" && !IsNumber(ends[1], out end) ? $"The text after the hyphen is not a number: {part} -> {ends[1]}"
            : end < start ? $"The start number is larger than the end number. {part}"
            : null;
        if (problem == null)
            return Enumerable.Range(start, end - start + 1);

        Log.Info(problem);
        Log.Info($"{part} cannot be converted.");
        return [];
    }

    static bool IsNumber(string text, out int number) => int.TryParse(text, CultureInfo.InvariantCulture, out number);
}
