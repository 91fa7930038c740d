using System.Globalization;
using System.Text;

namespace Cellora.Engine;

/// <summary>
/// The order of texts that mix writing directions. Each character gets a level: even ones run to the right, odd ones to the left,
/// and a higher one lies inside a lower one, as a number does in Arabic. Direction marks count; nested embeddings don't occur in
/// our texts.
/// </summary>
static class Bidi
{
    enum Kind : byte { Neutral, Number, Left, Right }

    /// <summary>Levels of all characters; none when the whole text runs to the right.</summary>
    public static byte[]? Levels(string text)
    {
        if (!text.AsSpan().ContainsAnyExceptInRange('\0', '\u058F')) // all that comes before Hebrew runs to the right
            return null;

        var kinds = Kinds(text);
        if (!kinds.Contains(Kind.Right))
            return null;

        var levels = new byte[text.Length];
        for (int start = 0, end; start < text.Length; start = end + 1)
        {
            end = text.IndexOf('\n', start);
            end = end < 0 ? text.Length : end;
            SetLevels(kinds.AsSpan(start, end - start), levels.AsSpan(start, end - start));
        }
        return levels;
    }

    /// <summary>Puts the parts of one line, given as they are read, into the order in which they stand.</summary>
    public static void Reorder<T>(List<T> parts, Func<T, int> level)
    {
        for (var deepest = parts.Count == 0 ? 0 : parts.Max(level); deepest > 0; deepest--)
            for (int start = 0, end; start < parts.Count; start = end + 1)
            {
                end = start;
                while (end < parts.Count && level(parts[end]) >= deepest)
                    end++;
                parts.Reverse(start, end - start);
            }
    }

    static Kind[] Kinds(string text)
    {
        var kinds = new Kind[text.Length];
        var at = 0;
        foreach (var rune in text.EnumerateRunes())
        {
            var kind = KindOf(rune);
            if (Rune.GetUnicodeCategory(rune) is UnicodeCategory.NonSpacingMark && at > 0)
                kind = kinds[at - 1];
            kinds.AsSpan(at, rune.Utf16SequenceLength).Fill(kind);
            at += rune.Utf16SequenceLength;
        }

        for (var i = 1; i < kinds.Length; i++)
            if (kinds[i] == Kind.Neutral && kinds[i - 1] == Kind.Number && GoesOn(text, i))
                kinds[i] = Kind.Number;
        return kinds;
    }

    /// <summary>"1,240", "12:30" and "50%" are one number.</summary>
    static bool GoesOn(string number, int at) => number[at] == '%'
        || ".,:/\u00A0\u202F".Contains(number[at]) && at + 1 < number.Length && char.IsDigit(number[at + 1]);

    static Kind KindOf(Rune rune) => rune.Value switch
    {
        _ when Rune.IsDigit(rune) => Kind.Number,
        0x200F or >= 0x0590 and <= 0x08FF or >= 0xFB1D and <= 0xFDFF or >= 0xFE70 and <= 0xFEFC => Kind.Right,
        >= 0x10800 and <= 0x10FFF or >= 0x1E800 and <= 0x1EFFF => Kind.Right,
        0x200E => Kind.Left,
        _ => Rune.IsLetter(rune) ? Kind.Left : Kind.Neutral,
    };

    static void SetLevels(ReadOnlySpan<Kind> kinds, Span<byte> levels)
    {
        var paragraph = FirstDirection(kinds);
        var before = paragraph;
        for (int i = 0, end; i < kinds.Length; i = end)
        {
            end = i + 1;
            while (end < kinds.Length && kinds[end] == kinds[i])
                end++;
            if (kinds[i] is Kind.Left or Kind.Right)
                before = kinds[i];

            // What is neutral belongs to its neighbours when they agree, else to the paragraph.
            var after = end == kinds.Length ? paragraph : kinds[end] == Kind.Number ? before : kinds[end];
            var direction = kinds[i] == Kind.Neutral && after != before ? paragraph : before;
            var runsLeft = direction == Kind.Right && kinds[i] != Kind.Number;
            levels[i..end].Fill((byte)(runsLeft ? 1 : direction == Kind.Right || paragraph == Kind.Right ? 2 : 0));
        }
    }

    static Kind FirstDirection(ReadOnlySpan<Kind> kinds)
    {
        foreach (var kind in kinds)
            if (kind is Kind.Left or Kind.Right)
                return kind;
        return Kind.Left;
    }
}
