namespace Cellora;

// Which cells of a grid the block covers when its first cell stands on a given one.
partial class BoxRootWidgetHandler
{
    /// <summary>
    /// The cell of the list on which one cell of the block lands, or -1; the grid point is told in either case.
    /// </summary>
    public int GetItemIndex(out Point gapPoint, List<BoardInfo> boardInfos, Point currentRootPoint, int index)
    {
        var target = gapPoint = Coordinate.Move(points[index], points[0], currentRootPoint);
        for (var i = 0; i < boardInfos.Count; i++)
            if (boardInfos[i].point == target)
                return i;
        return -1;
    }

    /// <summary>True when every cell lands on a free one.</summary>
    public bool IsValidPosition(List<BoardInfo> boardInfos, Point currentRootPoint)
    {
        Assertion.Check(boardInfos is not null, "BoxRootWidgetHandler boardInfos != null");
        for (var i = 0; i < points.Count; i++)
            if (GetItemIndex(out _, boardInfos!, currentRootPoint, i) is var cell && (cell < 0 || boardInfos![cell].index >= 0))
                return false;
        return true;
    }

    /// <summary>Covers the cells on which the block lands from now on.</summary>
    public void SetValidPosition(List<BoardInfo> boardInfos, Point currentRootPoint)
    {
        Assertion.Check(boardInfos is not null, "BoxRootWidgetHandler boardInfos != null");
        for (var i = 0; i < points.Count; i++)
            if (GetItemIndex(out _, boardInfos!, currentRootPoint, i) is >= 0 and var cell)
                boardInfos![cell].index = rootIndex;
        place = currentRootPoint;
    }

    public void RemoveLastPosition(List<BoardInfo> boardInfos)
    {
        place = null;
        foreach (var cell in boardInfos)
            if (cell.index == rootIndex)
                cell.index = -1;
    }
}
