using System.Globalization;

namespace Cellora.Tools;

/// <summary>Reads lists such as "1-3,7,20-". A range that is open at an end reaches to the first or the last level.</summary>
static class LevelList
{
    /// <summary>More than this in one range is a slip of the finger, and would only fill the memory.</summary>
    const int LongestRange = 1_000_000;

    public static List<int> Read(string text, int lastLevel) =>
        [.. text.Split(',').SelectMany(piece => ReadPiece(piece, lastLevel))];

    static IEnumerable<int> ReadPiece(string piece, int lastLevel)
    {
        if (piece.Split('-') is not [var from, var to, ..])
            return Number(piece) is { } level ? [level] : [];
        var (start, end) = (Number(from) ?? 1, Number(to) ?? lastLevel);
        if (end >= start && end - start < LongestRange)
            return Enumerable.Range(start, end - start + 1);
        Log.Warning($"The levels '{piece}' are left out: that range runs backwards or is far too long.");
        return [];
    }

    static int? Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
}
