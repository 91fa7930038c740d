namespace Cellora;

/// <summary>A cell of the board or the tray and the block that stands on it.</summary>
sealed class BoardInfo(Point point)
{
    public Point point = point;

    /// <summary>Position of the block in the controller's list, -1 when the cell is free.</summary>
    public int index = -1;
}
