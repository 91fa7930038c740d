namespace Cellora;

/// <summary>The two grids of the game.</summary>
static class BlockCoordinate
{
    /// <summary>The board on screen. Whoever shows a level gives it the level's size first.</summary>
    public static readonly Coordinate coordinate = new();

    /// <summary>The tray in which blocks wait.</summary>
    public static readonly Coordinate initCoordinate = new() { width = 17, height = 6, sizeX = 0.96f, sizeY = 0.83136f };
}
