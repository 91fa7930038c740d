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

    /// <summary>
    /// The way of the fingertip in the tutorial, from one jump back to the next. On a busy machine a frame is a good part of it.
    /// </summary>
    public static async Task<Vector2[]> WatchHand(this PuzzleCtrl board)
    {
        const float twoRounds = 2 * 1.7f + 3 * Clock.LongestFrame;
        var seen = new List<Vector2>();
        for (var start = Clock.Time; Clock.Time - start < twoRounds; await Frames.Next())
            seen.Add(board.PointOf(board.finger!));
        var steps = seen.Zip(seen.Skip(1), Vector2.Distance).ToList();
        var longest = steps.Max();
        var jump = steps.FindIndex(step => step > longest / 2) + 1;
        return [.. seen[jump..(steps.FindIndex(jump, step => step > longest / 2) + 1)]];
    }

    static IEnumerable<Vector2> CellsOf(this PuzzleCtrl board, BoxRootWidgetHandler block) =>
        block.boxWidgets.Select(cell => board.PointOf(cell.Owner));
}
