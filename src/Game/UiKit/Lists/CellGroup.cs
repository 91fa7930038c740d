using System.Numerics;

namespace Cellora;

/// <summary>The items that stand side by side in one line of a table view, from the first to the last.</summary>
/// <param name="Size">Of the whole line, with the gaps in it.</param>
readonly record struct CellGroup(int StartIdx, int EndIdx, Vector2 Size)
{
    /// <summary>Fills each line as long as the next item fits. One that is too large by itself has a line of its own.</summary>
    /// <param name="across">The axis along which a line runs: 0 for the rows of a vertical list.</param>
    public static List<CellGroup> Pack(IReadOnlyList<Vector2> sizes, int across, float room, float gap)
    {
        var groups = new List<CellGroup>();
        for (var i = 0; i < sizes.Count; i++)
            if (groups is [.., var open] && open.With(sizes[i], across, gap) is var joined && joined.Size[across] <= room)
                groups[^1] = joined;
            else
                groups.Add(new(i, i, sizes[i]));
        return groups;
    }

    CellGroup With(Vector2 item, int across, float gap)
    {
        var size = Vector2.Max(Size, item);
        size[across] = Size[across] + gap + item[across];
        return new(StartIdx, EndIdx + 1, size);
    }
}
