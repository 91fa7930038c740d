namespace Cellora.Engine;

/// <summary>Where the characters of one line stand, counted from its left end. In Arabic the next one stands further left.</summary>
sealed class CaretPlaces
{
    readonly ShapedText text;
    readonly LineRange line;
    readonly List<int> leftToRight;
    readonly float[] lefts;

    public CaretPlaces(ShapedText text, LineRange line)
    {
        (this.text, this.line) = (text, line);
        leftToRight = [.. Enumerable.Range(line.Start, line.End - line.Start)];
        Bidi.Reorder(leftToRight, text.LevelAt);
        lefts = new float[leftToRight.Count];
        var x = 0f;
        foreach (var character in leftToRight)
        {
            lefts[character - line.Start] = x;
            x += text.Widths[character];
        }
    }

    /// <summary>The line as a whole is read from the right.</summary>
    public bool RunsLeft => leftToRight.Count > 0 && leftToRight.TrueForAll(character => text.LevelAt(character) > 0);

    /// <summary>The caret before a character; it keeps to the one that was typed last.</summary>
    public float At(int index)
    {
        if (lefts.Length == 0)
            return 0;
        if (index <= line.Start)
            return Edge(line.Start, behind: false);

        var x = Edge(Math.Min(index, line.End) - 1, behind: true);
        for (var blank = line.End; blank < index && !RunsLeft; blank++) // where the line was wrapped
            x += text.Widths[blank];
        return x;
    }

    /// <summary>What the characters between two places cover: several pieces where the direction changes among them.</summary>
    public IEnumerable<(float Left, float Width)> Cover(int start, int end)
    {
        var (left, width) = (0f, 0f);
        foreach (var character in leftToRight.Append(-1))
        {
            if (character >= start && character < end)
            {
                left = width == 0 ? lefts[character - line.Start] : left;
                width += text.Widths[character];
            }
            else if (width > 0)
            {
                yield return (left, width);
                width = 0;
            }
        }
    }

    float Edge(int character, bool behind) =>
        lefts[character - line.Start] + (behind == (text.LevelAt(character) % 2 == 0) ? text.Widths[character] : 0);
}
