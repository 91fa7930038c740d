namespace Cellora.Engine;

/// <summary>
/// Cuts a text into lines: at its own line breaks, then between words, and inside a word only when no line could hold it.
/// </summary>
static class LineBreaker
{
    const string NeverFirst = ")]}»”’!?:;,.%…、。，．：；！？）」』】〉》〕・ーぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮ々";
    const string NeverLast = "([{«“‘（「『【〈《〔$#";

    /// <summary>Lines that are as wide as the room are not broken by the last digit of a sum.</summary>
    const float Tolerance = 0.01f;

    /// <param name="text">May hold line breaks.</param>
    /// <param name="widths">For each character; 0 where it is drawn as one with the character before it.</param>
    /// <param name="room">The width of a line.</param>
    public static List<LineRange> Break(string text, ReadOnlySpan<float> widths, float room)
    {
        var lines = new List<LineRange>();
        var (start, between, width) = (0, 0, 0f);
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '\n')
            {
                lines.Add(new(start, i));
                (start, between, width) = (i + 1, i + 1, 0);
                continue;
            }

            if (i > start && MayBreak(text[i - 1], text[i]))
                between = i;
            width += widths[i];
            if (width <= room + Tolerance || i == start || widths[i] == 0 || char.IsWhiteSpace(text[i]))
                continue;

            var next = between > start ? between : i;
            lines.Add(WithoutSpaceAfter(text, start, next));
            (start, between, width) = (next, next, 0);
            i = next - 1; // measure the rest of the word again, at the start of its line
        }

        lines.Add(new(start, text.Length));
        return lines;
    }

    static LineRange WithoutSpaceAfter(string text, int start, int end)
    {
        while (end > start && char.IsWhiteSpace(text[end - 1]))
            end--;
        return new(start, end);
    }

    static bool MayBreak(char left, char right)
    {
        if (IsBreakingSpace(right))
            return false;
        if (IsBreakingSpace(left))
            return true;
        if (NeverFirst.Contains(right) || NeverLast.Contains(left))
            return false;
        return left == '-' && char.IsLetter(right) || IsIdeograph(left) || IsIdeograph(right);
    }

    static bool IsBreakingSpace(char c) => c is ' ' or '\u200B' or '\u3000';

    /// <summary>Chinese and Japanese are written without spaces and break anywhere; Korean words stay whole.</summary>
    static bool IsIdeograph(char c) =>
        c is >= '\u2E80' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFF60';
}
