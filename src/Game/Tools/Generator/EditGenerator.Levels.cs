namespace Cellora.Tools;

/// <summary>From a filled board to a level, with decoys, tray order and turns.</summary>
sealed partial class EditGenerator
{
    const int TrayOrders = 100;

    /// <summary>Nothing when a decoy is larger than the board or the tray cannot take all pieces.</summary>
    Data.Level? ConvertData()
    {
        if (ConvertLevel() is not { } pieces || Deal(random, pieces, board.Length, isRotate) is not var (index, turns))
            return null;
        return new()
        {
            level = pieces,
            hinder = EditBoard.Find(board, EditBoard.Hinder),
            width = board.Length,
            height = board[0].Length,
            blockcount = blockCount,
            index = index,
            isRotate = isRotate,
            isDouble = isDouble,
            isFake = isFake,
            rotateIndex = turns,
        };
    }

    /// <summary>An order, and turns for a rotate level, in which the tray takes all pieces. Nothing when none is found.</summary>
    public static (byte[] Index, byte[]? Turns)? Deal(Random random, byte[][] pieces, int width, bool isRotate)
    {
        var index = Enumerable.Range(0, pieces.Length).Select(i => (byte)i).ToArray();
        for (var i = 0; i < TrayOrders; i++)
        {
            random.Shuffle(index);
            var turns = isRotate ? Array.ConvertAll(index, _ => (byte)random.Next(6)) : null;
            if (TrayLayout.Fits(pieces, width, index, turns))
                return (index, turns);
        }
        return null;
    }

    /// <summary>
    /// Gives a level another order in the tray, and turns that its player has to undo. A block may look the same in all of them:
    /// the last ones stay then.
    /// </summary>
    public static void DealAnew(Random random, Data.Level level)
    {
        for (var i = 0; i < TrayOrders && Deal(random, level.level, level.width, level.isRotate) is var (order, turns); i++)
        {
            (level.index, level.rotateIndex) = (order, turns);
            if (!NeedsNoTurn(level))
                return;
        }
    }

    public static bool NeedsNoTurn(Data.Level level) => Puzzle.Of(level).FitsAsDealt(SearchLimit);

    /// <summary>The real blocks, then the decoys.</summary>
    public byte[][]? ConvertLevel()
    {
        var pieces = new List<byte[]>();
        for (var block = 1; block <= blockCount; block++)
            pieces.Add(EditBoard.Find(board, block));
        for (var i = 0; isFake && i < fakeCount; i++)
            if (MakeFakeBlock() is { } decoy)
                pieces.Add(EditBoard.Find(decoy, 1));
            else
                return null;
        return [.. pieces];
    }

    /// <summary>A shape that belongs nowhere: it may lie across blocks and beyond the board's cells.</summary>
    int[][]? MakeFakeBlock()
    {
        var size = random.Next(minBlockTile, maxBlockTile + 1);
        var decoy = EditBoard.Create(board.Length, board[0].Length, EditBoard.Free);
        if (size > board.Length * board[0].Length)
            return null;
        List<Point> open = [new(random.Next(board.Length), random.Next(board[0].Length))];
        decoy[open[0].X][open[0].Y] = 1;
        for (var cells = 1; cells < size;)
        {
            var from = random.Next(open.Count);
            if (FindFreeNeighbour(decoy, open[from]) is not { } next)
            {
                open.RemoveAt(from);
                continue;
            }
            decoy[next.X][next.Y] = 1;
            open.Add(next);
            cells++;
        }
        return decoy;
    }

    /// <summary>More pairs of equally shaped blocks than <see cref="overlapBlockCount"/> allows.</summary>
    bool IsTwoEqualsBlock(byte[][] pieces, int width)
    {
        var shapes = Array.ConvertAll(pieces, piece => BlockShape.Signature(BlockShape.Of(piece, width)));
        return shapes.GroupBy(shape => shape).Sum(equal => equal.Count() * (equal.Count() - 1) / 2) > overlapBlockCount;
    }
}
