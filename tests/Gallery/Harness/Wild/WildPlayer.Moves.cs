/*
 * Turns the state of the board in play into the player's next drag or click. ChooseMove first
 * clears away a block that lies wrong, and otherwise has Lay bring an open piece one step nearer
 * to its outline. Nothing is remembered between calls: the board is read afresh each time.
 */
using System.Numerics;
using static Cellora.Gallery.WildEvent;

namespace Cellora.Gallery;

// What he does on a board.
partial class WildPlayer
{
    /// <summary>Mostly the next step of the solution. Nothing without a board to play on.</summary>
    WildEvent? ChooseMove()
    {
        if (Alerts.IsOpen || Ads.PracticeAdCard.IsOpen || Scenes.FindAll<PuzzleCtrl>().FindLast(IsInPlay) is not { } board)
            return null;
        if (OneIn(15))
            return new Drag(board.GripOf(Any(Blocks(board))), AnyPlace(), ChooseInterruption());

        var pieces = board.boxHintRootWidgets.Count;
        var open = Enumerable.Range(0, pieces).Where(piece => !board.IsLaid(piece)).ToList();
        // Blocks from index pieces on have no outline, so they are decoys. A set block whose own
        // piece is still open lies in the wrong place. Either could bar the solution, so it is
        // dragged to the window's corner first.
        var astray = Blocks(board).Find(block => block.isSet && (block.rootIndex >= pieces || open.Contains(block.rootIndex)));
        return astray is not null ? new Drag(board.GripOf(astray), Vector2.One) : Lay(board, Any(open));
    }

    WildEvent Lay(PuzzleCtrl board, int piece)
    {
        var (block, outline) = (board.boxRootWidgets[piece], board.boxHintRootWidgets[piece]);
        // One click for each call. A later move finds the block turned further, and drags it once
        // it matches.
        if (!block.IsTurnedLike(outline))
            return new Click(board.GripOf(block), "a block");

        var cells = block.CellBounds();
        // The drag ends below the middle of the outline's cells, lower than their bottom edge by
        // Lift, and not on the outline itself.
        var hand = board.PointOf(outline.Owner, new(cells.Center.X, cells.Bottom - PuzzleCtrl.Lift));
        return new Drag(board.GripOf(block), hand, ChooseInterruption());
    }

    static bool IsInPlay(PuzzleCtrl board) =>
        board is { viewCamera: not null, boxHintRootWidgets.Count: > 0 }
        && !PopupManager.Covers(board.Owner) && !board.IsCleared();

    /// <summary>Without the decoys that were removed.</summary>
    static List<BoxRootWidgetHandler> Blocks(PuzzleCtrl board) =>
        board.boxRootWidgets.FindAll(static block => IsAlive(block) && block.Owner.Active);
}
