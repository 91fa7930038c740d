using System.Numerics;

namespace Cellora.Tools;

/// <summary>
/// Lays each block on its place in the solution. It looks up where things are and where they belong, but changes the board only
/// by pressing, dragging and letting go: so a level that it clears can be cleared by hand.
/// </summary>
sealed class AutoPlayer(PuzzleCtrl board, Func<Task> waitForBoard, CancellationToken stop)
{
    const int Turns = 6;

    /// <summary>Seconds in which a block has grown into the hand, or has flown home.</summary>
    const float Lifting = 0.15f;
    const float Landing = 0.25f;

    /// <summary>Goes through the blocks again as long as that makes moves, and moves are left.</summary>
    public async Task<Match3GameEndReason> Play(int allowedMoves)
    {
        for (var before = -1; board.MoveCount > before;)
        {
            before = board.MoveCount;
            foreach (var (block, outline) in board.boxRootWidgets.Zip(board.boxHintRootWidgets).ToArray())
            {
                if (block.isSet && block.place == outline.points[0])
                    continue;
                if (board.MoveCount >= allowedMoves)
                    return Match3GameEndReason.MOVE;
                await Lay(block, outline);
                if (board.IsCleared())
                    return Match3GameEndReason.WIN;
                await Frames.Delay(Landing, stop);
            }
        }
        Log.Warning("The automatic player finds no move that leads on.");
        return Match3GameEndReason.INVALID_SOLVER;
    }

    async Task Lay(BoxRootWidgetHandler block, BoxRootWidgetHandler outline)
    {
        await waitForBoard();
        for (var taps = 0; taps < Turns && !IsTurnedLike(block, outline); taps++)
        {
            board.OnMouseUp(Press(block));
            await Frames.Delay(Lifting, stop);
        }
        var hand = Press(block) + new Vector3(0, Screen.Height / 12f, 0); // farther than a tap
        board.OnMouseDrag(hand);
        await Frames.Delay(Lifting, stop);
        await Frames.Next(1, stop); // tweens move after those who wait
        var place = hand + OnScreen(outline.Owner) - OnScreen(block.Owner);
        board.OnMouseDrag(place);
        if (board.IsClick) // so near in a tiny window, and so soon in a hurried run
            await Frames.DelayUnscaled(PuzzleCtrl.ClickSeconds, stop);
        board.OnMouseUp(place);
    }

    /// <summary>On the cell farthest from all other blocks: in the tray a turned block may lie over its neighbour.</summary>
    Vector3 Press(BoxRootWidgetHandler block)
    {
        Vector3[] others = [Vector3.Zero, .. board.boxRootWidgets.Where(other => other != block).SelectMany(Cells)];
        var grip = Cells(block).MaxBy(cell => others.Min(other => Vector3.Distance(cell, other)));
        board.OnMouseDown(grip);
        return grip;
    }

    static bool IsTurnedLike(BoxRootWidgetHandler block, BoxRootWidgetHandler outline) =>
        block.points.Select(cell => Coordinate.Move(cell, block.points[0], outline.points[0])).SequenceEqual(outline.points);

    IEnumerable<Vector3> Cells(BoxRootWidgetHandler block) => block.boxWidgets.Select(cell => OnScreen(cell.Owner));

    Vector3 OnScreen(SceneObject thing) => new(board.viewCamera!.WorldToScreen(thing.WorldPosition.AsVector2()), 0);
}
