/*
 * Derives the world layout again from stored grid points, and measures tray and board from their
 * cells' centres. Refit needs the grid to have its new size already; it ends running animations,
 * lays what has a grid point, and only then puts a held block and its shadow back.
 */
using System.Numerics;

namespace Cellora;

partial class PuzzleCtrl
{
    /// <summary>
    /// Lays everything anew where it is after the cells of the board grid got another size, in the middle of a game too.
    /// </summary>
    public void Refit()
    {
        var grid = BlockCoordinate.coordinate;
        // Running moves aim at places worked out with the old cell size and would overwrite the
        // new ones, so they jump to their ends first.
        boxRootWidgets.ForEach(static block => Tweens.Complete(block));
        boxHintRootWidgets.ForEach(static outline => Tweens.Complete(outline));
        for (var i = 0; i < boardWidgets.Count; i++)
            Lay(boardWidgets[i].Owner, boardInfos[i].point);
        for (var i = 0; i < hinderWidgets.Count; i++)
            Lay(hinderWidgets[i].Owner, grid.IndexToPuzzle(currentlevel!.hinder![i]));
        BoardFrame.Fit(boardBg);
        for (var i = 0; i < boxRootWidgets.Count; i++)
        {
            var block = boxRootWidgets[i];
            foreach (var view in ViewsOf(i))
                view.LayCells();
            boxInitRootWidgets[i].Owner.Scale = TrayScale;
            // A block that is pressed only to be turned isn't InHand, so it keeps the tray's
            // scale.
            block.Owner.Scale = block.isSet || block == InHand ? 1 : TrayScale;
            if (block.place is { } place)
                block.Owner.Position = grid.PuzzleToWorld(place) with { Z = BlockDepth };
        }
        foreach (var outline in boxHintRootWidgets)
        {
            outline.LayCells();
            outline.Owner.Position = grid.PuzzleToWorld(outline.points[0]) with { Z = HintDepth };
        }
        if (InHand is not null)
            Hold();
        // The landing is kept as a grid point, so it outlives the new size; being unchanged, it
        // doesn't fade in again.
        if (InHand is not null && lastFixedShadowPoint is { } landing)
            UpdateShadowPosition(landing);
        GeneratePosition();
    }

    /// <summary>What the slots of all blocks cover of the world.</summary>
    public Rect TrayBounds()
    {
        var cell = BlockCoordinate.initCoordinate;
        var views = boxInitRootWidgets.SelectMany(static slot => slot.boxWidgets);
        return Around(views.Select(static view => view.Owner), cell.sizeX, cell.sizeY);
    }

    /// <summary>What the cells of the board cover of the world.</summary>
    public Rect BoardBounds() => Around(BoardCells(), BlockCoordinate.coordinate.sizeX, BlockCoordinate.coordinate.sizeY);

    static Rect Around(IEnumerable<SceneObject> cells, float width, float height)
    {
        // Throws when there are no cells.
        var first = cells.First().WorldPosition.AsVector2();
        var (min, max) = (first, first);
        foreach (var cell in cells)
        {
            var place = cell.WorldPosition.AsVector2();
            (min, max) = (Vector2.Min(min, place), Vector2.Max(max, place));
        }
        // Centres at x 0 and 6 with width 2 give -1 to 7.
        var half = new Vector2(width, height) / 2;
        return Rect.Between(min - half, max + half);
    }
}
