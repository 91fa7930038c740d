namespace Cellora.Tools;

/// <summary>Boards and the blocks that fill them.</summary>
sealed partial class EditGenerator
{
    const int SizeAdjustments = 10001;

    /// <summary>A turned block still has to fit the tray.</summary>
    const int RotateSpan = 3;

    /// <summary>The neighbours of a cell, one beside the other.</summary>
    static readonly Direction[] circle = [Direction.U, Direction.RU, Direction.RD, Direction.D, Direction.LD, Direction.LU];

    /// <summary>Sizes of the blocks of the current board, in the order in which they are placed.</summary>
    readonly List<int> blockCountGroup = [];

    int[][] board = [];

    /// <summary>Areas that a block may leave free: as many as the empty board has.</summary>
    int vacancyPermitCount = 1;

    /// <summary>
    /// The smallest free area after the last step, also of a block that was given up: the pocket it cut off comes next.
    /// </summary>
    readonly List<Point> vacancy = [];

    // The block that grows, and those of its cells that may still have a free neighbour.
    readonly List<Point> block = [];
    readonly List<Point> open = [];

    public void ClearBlockCountGroup() => blockCountGroup.Clear();

    /// <summary>Logs the block sizes and a board, the current one unless another is given.</summary>
    [Guarded]
    public void PrintBoard(int[][]? other = null) =>
        Log.Info(string.Concat(blockCountGroup.Select(static size => $"{size} : ")) + EditBoard.Describe(other ?? board));

    bool CustomInit()
    {
        board = EditBoard.Copy(customBoard!);
        return InitBlockCountGroup();
    }

    /// <summary>A random rectangle with some cells cut out.</summary>
    bool Init()
    {
        var width = random.Next(widthMin, widthMax + 1);
        var height = random.Next(heightMin, heightMax + 1);
        board = EditBoard.Create(width, height, EditBoard.Free);
        if (shapeCount >= width * height)
            return false;
        for (var cut = 0; cut < shapeCount;)
        {
            ref var cell = ref board[random.Next(width)][random.Next(height)];
            if (cell == EditBoard.Outside)
                continue;
            cell = EditBoard.Outside;
            cut++;
        }
        return InitBlockCountGroup();
    }

    /// <summary>Draws block sizes that add up to the free cells.</summary>
    bool InitBlockCountGroup()
    {
        blockCountGroup.Clear();
        var cells = EditBoard.Count(board, EditBoard.Free);
        if (!FitsBlocks(cells, cells))
            return false;
        for (var i = 0; i < blockCount; i++)
            blockCountGroup.Add(random.Next(minBlockTile, maxBlockTile + 1));
        var sum = blockCountGroup.Sum();
        for (var i = 0; sum != cells && i < SizeAdjustments; i++)
        {
            var old = blockCountGroup[i % blockCount];
            var size = sum > cells ? random.Next(minBlockTile, old + 1) : random.Next(old, maxBlockTile + 1);
            blockCountGroup[i % blockCount] = size;
            sum += size - old;
        }
        random.Shuffle(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(blockCountGroup));
        return sum == cells;
    }

    /// <summary>Grows block after block; one that fails starts again elsewhere.</summary>
    bool GeneratorBoard()
    {
        vacancyPermitCount = EditBoard.CountAreas(board, vacancy);
        var placed = 0;
        for (var attempt = 0; attempt < blockAttempts && placed < blockCountGroup.Count; attempt++)
            if (GeneratorBlock(placed + 1, blockCountGroup[placed]))
                placed++;
        return placed == blockCountGroup.Count;
    }

    /// <summary>Grows a block cell by cell. One that would cut the free area apart leaves the board as it was.</summary>
    bool GeneratorBlock(int blockIndex, int count)
    {
        if (vacancy.Count == 0)
            return false;
        block.Clear();
        open.Clear();
        for (Point? next = GetStartCellPoint(); next is { } cell; next = FindNext())
        {
            board[cell.X][cell.Y] = blockIndex;
            block.Add(cell);
            open.Add(cell);
            if (CutsBoard(cell))
                break;
            if (block.Count < count)
                continue;
            EditBoard.CountAreas(board, vacancy);
            if (isRotate && !FitsTurned(block))
                break;
            return true;
        }
        foreach (var cell in block)
            board[cell.X][cell.Y] = EditBoard.Free;
        return false;
    }

    /// <summary>A free cell beside the block; nothing when it is shut in.</summary>
    Point? FindNext()
    {
        while (open.Count > 0)
        {
            var from = random.Next(open.Count);
            if (FindFreeNeighbour(board, open[from]) is { } next)
                return next;
            open.RemoveAt(from);
        }
        EditBoard.CountAreas(board, vacancy); // there is no room here: the next try starts in another area
        return null;
    }

    /// <summary>Only a cell that lies between free cells on several sides can cut an area in two.</summary>
    bool CutsBoard(Point taken)
    {
        var changes = 0;
        for (var i = 0; i < circle.Length; i++)
            if (IsFree(i) != IsFree((i + 1) % circle.Length))
                changes++;
        if (changes <= 2)
            return false;
        return EditBoard.CountAreas(board, vacancy) > vacancyPermitCount;

        bool IsFree(int side) => EditBoard.Is(board, EditBoard.Neighbour(taken, circle[side]), EditBoard.Free);
    }

    /// <summary>Some cell of the smallest free area.</summary>
    Point GetStartCellPoint() => vacancy[random.Next(vacancy.Count)];

    Point? FindFreeNeighbour(int[][] cells, Point cell)
    {
        Span<Direction> directions = [Direction.U, Direction.D, Direction.LU, Direction.LD, Direction.RU, Direction.RD];
        random.Shuffle(directions);
        foreach (var direction in directions)
            if (EditBoard.Neighbour(cell, direction) is var next && EditBoard.Is(cells, next, EditBoard.Free))
                return next;
        return null;
    }

    static bool FitsTurned(List<Point> block) =>
        block.Max(cell => cell.X) - block.Min(cell => cell.X) <= RotateSpan
        && block.Max(cell => cell.Y) - block.Min(cell => cell.Y) <= RotateSpan;
}
