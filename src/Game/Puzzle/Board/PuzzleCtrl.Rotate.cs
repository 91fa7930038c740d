using System.Numerics;

namespace Cellora;

// In rotate levels a tap turns a waiting block. Hexagons look the same after a turn by 60°, so only their places change.
partial class PuzzleCtrl
{
    /// <summary>Turns the held block in its place in the tray, with its slot and its landing shadow.</summary>
    void Rotate(int angle)
    {
        currentRoot!.Owner.Position = currentInitRoot!.Owner.Position with { Z = BlockDepth };
        currentShadowRoot!.Turn(angle);
        BoxRootWidgetHandler[] waiting = [currentRoot, currentInitRoot];
        foreach (var view in waiting)
            view.Turn(angle);
        KeepInTray(waiting);
        foreach (var view in waiting)
            view.SetPoints(initPoint);
    }

    /// <summary>
    /// Moves a turned block back by whole cells. An odd number of columns takes half a row with it, to stay on the grid.
    /// </summary>
    void KeepInTray(BoxRootWidgetHandler[] views)
    {
        var grid = BlockCoordinate.initCoordinate;
        var (column, row) = (grid.sizeX * 0.75f, grid.sizeY);
        foreach (var cell in views[0].boxWidgets)
        {
            if (Steps(leftX - cell.Owner.WorldPosition.X, column) is > 0 and var right)
                Move(right * column, right % 2 * row / 2);
            if (Steps(cell.Owner.WorldPosition.X - rightX, column) is > 0 and var left)
                Move(-left * column, left % 2 * row / 2);
            if (Steps(bottomY - cell.Owner.WorldPosition.Y, row) is > 0 and var up)
                Move(0, up * row);
            if (Steps(cell.Owner.WorldPosition.Y - topY, row) is > 0 and var down)
                Move(0, -down * row);
        }

        static int Steps(float beyond, float step) => (int)MathF.Ceiling(beyond / step);

        void Move(float x, float y)
        {
            foreach (var view in views)
                view.Owner.WorldPosition += new Vector3(x, y, 0);
        }
    }
}
