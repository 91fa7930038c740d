namespace Cellora.Tools;

/// <summary>Varies the shape of a board before it is filled, and clears away what no block could reach.</summary>
sealed partial class PackageGenerator
{
    /// <summary>Swaps two columns; -1 draws both, but never the last one.</summary>
    [Guarded]
    public static void SwapBoardY(int[][] customBoard, int fir = -1, int sec = -1)
    {
        if (DrawLines(customBoard.Length, ref fir, ref sec))
            (customBoard[fir], customBoard[sec]) = (customBoard[sec], customBoard[fir]);
    }

    /// <summary>Swaps two rows; -1 draws both, but never the last one.</summary>
    [Guarded]
    public static void SwapBoardX(int[][] customBoard, int fir = -1, int sec = -1)
    {
        if (DrawLines(customBoard[0].Length, ref fir, ref sec))
            foreach (var column in customBoard)
                (column[fir], column[sec]) = (column[sec], column[fir]);
    }

    /// <summary>Mirrors the board left to right.</summary>
    [Guarded]
    public static void ReverseBasedX(int[][] customBoard) => Array.Reverse(customBoard);

    /// <summary>Flips the board top to bottom. Even columns would now stand too low, so they move by one.</summary>
    [Guarded]
    public static void ReverseBasedY(int[][] customBoard)
    {
        foreach (var column in customBoard)
            Array.Reverse(column);
        for (var x = 0; x < customBoard.Length; x += 2)
            for (var y = customBoard[x].Length - 2; y >= 0; y--)
                if (customBoard[x][y] == EditBoard.Free)
                    (customBoard[x][y], customBoard[x][y + 1]) = (EditBoard.Outside, EditBoard.Free);
    }

    /// <summary>Free cells around a free cell, -1 for any other cell.</summary>
    [Guarded]
    public static int GetNeighborBlockCount(int[][] board, Point currentBlock) =>
        EditBoard.Is(board, currentBlock, EditBoard.Free)
            ? Coordinate.Neighbours(currentBlock).Count(cell => EditBoard.Is(board, cell, EditBoard.Free)) : -1;

    /// <summary>The size of the free area around a cell. Its cells are marked, so that a scan counts each area once.</summary>
    [Guarded]
    public static int GetBlockGroupCount(int[][] board, bool[][] visit, Point currentBlock)
    {
        var count = 1;
        foreach (var cell in Coordinate.Neighbours(currentBlock))
            if (EditBoard.Is(board, cell, EditBoard.Free) && !visit[cell.X][cell.Y])
            {
                visit[cell.X][cell.Y] = true;
                count += GetBlockGroupCount(board, visit, cell);
            }
        return count;
    }

    /// <summary>Takes free cells without a free neighbour off the board and says how many there were.</summary>
    [Guarded]
    public static int ClearIsolateBlock(int[][] board)
    {
        var alone = EditBoard.FindAreas(board).Where(area => area.Length == 1).ToArray();
        foreach (var area in alone)
            board[area[0].X][area[0].Y] = EditBoard.Outside;
        return alone.Length;
    }

    /// <summary>False when there are no two lines to draw from.</summary>
    static bool DrawLines(int count, ref int fir, ref int sec)
    {
        if (fir != -1 && sec != -1)
            return true;
        if (count < 3)
            return false;
        fir = Chance.Source.Next(count - 1);
        sec = (fir + 1 + Chance.Source.Next(count - 2)) % (count - 1);
        return true;
    }
}
