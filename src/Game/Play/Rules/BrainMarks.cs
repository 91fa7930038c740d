namespace Cellora.Play;

/// <summary>Where the marks of the brain bar stand: the last blocks of a level bring the walker farther than the first.</summary>
static class BrainMarks
{
    public const int Most = 7;

    const int FewestBlocks = 2;

    /// <summary>The lengths of the steps, for levels of two to six blocks.</summary>
    static readonly int[][] ratioTable = [[1, 1], [1, 1, 2], [1, 1, 2, 2], [1, 1, 1, 2, 2], [1, 1, 1, 1, 2, 2]];

    /// <summary>From 0 at the start to 1 at the star. A level outside the table takes the nearest row.</summary>
    public static float[] For(int blocks)
    {
        var steps = ratioTable[Math.Clamp(blocks - FewestBlocks, 0, ratioTable.Length - 1)];
        return [.. Enumerable.Range(0, steps.Length + 1).Select(mark => (float)steps[..mark].Sum() / steps.Sum())];
    }
}
