using System.Numerics;

namespace Cellora.Gallery;

/// <summary>What somebody who knows the solution sees on a board. Places are pixels of the window.</summary>
static class BoardSight
{
    public static bool IsLaid(this PuzzleCtrl board, int piece) =>
        board.boxRootWidgets[piece] is { isSet: true } block && block.place == board.boxHintRootWidgets[piece].points[0];

    public static bool IsTurnedLike(this BoxRootWidgetHandler block, BoxRootWidgetHandler outline) =>
        block.points.Select(cell => Coordinate.Move(cell, block.points[0], outline.points[0])).SequenceEqual(outline.points);

    /// <summary>
    /// The cell that lies farthest from all other blocks: in the tray a turned block may lie over its neighbour.
    /// </summary>
    public static Vector2 GripOf(this PuzzleCtrl board, BoxRootWidgetHandler block)
    {
        var others = board.boxRootWidgets.Where(other => other != block).SelectMany(board.CellsOf).ToArray();
        return board.CellsOf(block).MaxBy(cell => others.Length == 0 ? 0 : others.Min(other => Vector2.Distance(cell, other)));
    }

    /// <param name="beside">In units of the world.</param>
    public static Vector2 PointOf(this PuzzleCtrl board, SceneObject thing, Vector2 beside = default) =>
        board.viewCamera!.WorldToScreen(new Vector2(thing.WorldPosition.X, thing.WorldPosition.Y) + beside);

    /// <summary>The way of the fingertip in the tutorial: it is watched for one round, wherever in that it is now.</summary>
    public static async Task<Vector2[]> WatchHand(this PuzzleCtrl board)
    {
        const float round = 1.75f;
        var seen = new List<Vector2>();
        for (var start = Clock.Time; Clock.Time - start < round; await Frames.Next())
            seen.Add(board.PointOf(board.finger!));
        var first = Enumerable.Range(1, seen.Count - 1).MaxBy(i => Vector2.Distance(seen[i - 1], seen[i])); // it jumps back there
        return [.. seen[first..], .. seen[..first]];
    }

    static IEnumerable<Vector2> CellsOf(this PuzzleCtrl board, BoxRootWidgetHandler block) =>
        block.boxWidgets.Select(cell => board.PointOf(cell.Owner));
}
