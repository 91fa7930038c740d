namespace Cellora.Levels;

/// <summary>Makes a single level: cuts many boards into blocks and keeps the puzzle that comes closest to the plan.</summary>
public sealed class LevelMaker(BoardBook book)
{
    const int Tries = 400;
    const int Candidates = 40;
    const int SolverLimit = 20000;
    const int TrayOrders = 60;

    /// <summary>The same for ever for the same level; another attempt makes another one.</summary>
    public Puzzle Make(PackagePlan plan, int number, int attempt)
    {
        var random = new SeededRandom(Seed($"{plan.Info.packName}.{number}.{attempt}"));
        var target = plan.EffortOf(number);
        Puzzle? best = null;
        for (int i = 0, candidates = 0; i < Tries && candidates < Candidates; i++)
        {
            if (Cut(plan, number, random, attempt == 0 && i < Tries / 2) is not { } puzzle)
                continue;
            candidates++;
            var solver = new LevelSolver(puzzle, SolverLimit);
            if (solver.GaveUp)
                continue;
            (puzzle.Effort, puzzle.Solutions) = (solver.Effort, solver.Solutions);
            if ((best == null || Distance(puzzle) < Distance(best)) && Deal(puzzle, random))
                best = puzzle;
            if (best != null && Distance(best) < 1.08)
                break;
        }
        return best ?? throw new InvalidOperationException($"no level {number} for {plan.Info.packName}: change its row in the sheet");

        double Distance(Puzzle puzzle) => Math.Max(puzzle.Effort, target) / Math.Min(puzzle.Effort, target);
    }

    Puzzle? Cut(PackagePlan plan, int number, Random random, bool drawn)
    {
        var (name, board) = ChooseBoard(plan, number, random, drawn);
        if (board == null)
            return null;
        var cells = EditBoard.Count(board, EditBoard.Free);
        var info = plan.Info;
        var blocks = Math.Clamp(plan.BlocksOf(number), (cells + info.maxBlockTile - 1) / info.maxBlockTile, cells / info.minBlockTile);
        var generator = new EditGenerator(random, new ToolConsole())
        {
            customBoard = board,
            isCustomBoard = true,
            blockCount = blocks,
            minBlockTile = info.minBlockTile,
            maxBlockTile = info.maxBlockTile,
            isRotate = info.rotatePackage,
            isFake = plan.IsHard(number),
            fakeCount = info.fakeCount,
        };
        if (!generator.FillBoard())
            return null;
        for (var i = 0; i < 10; i++)
            if (generator.ConvertLevel() is { } pieces
                && new Puzzle(board.Length, board[0].Length, pieces, blocks, info.rotatePackage) { Board = name } is { IsLively: true } puzzle)
                return puzzle;
        return null;
    }

    (string Name, int[][]? Board) ChooseBoard(PackagePlan plan, int number, Random random, bool mayBeDrawn)
    {
        var kind = plan.Boards[(number - 1) % plan.Boards.Length];
        var drawn = book.Of(kind);
        if (drawn.Length > 0)
        {
            new SeededRandom(Seed(plan.Info.packName)).Shuffle(drawn);
            var turn = Enumerable.Range(1, number - 1).Count(other => plan.Boards[(other - 1) % plan.Boards.Length] == kind);
            if (turn < drawn.Length && mayBeDrawn)
                return drawn[turn];
            kind = "mirror";
        }
        var symmetries = kind == "free" ? [BoardSymmetry.None] : Array.FindAll(BoardSymmetry.All, symmetry => kind == "any" || symmetry.Name == kind);
        var symmetry = symmetries[random.Next(symmetries.Length)];
        return (symmetry.Name, BoardShapes.Grow(random, symmetry, plan.CellsOf(number)));
    }

    /// <summary>Finds an order in which the tray takes all pieces.</summary>
    static bool Deal(Puzzle puzzle, Random random)
    {
        puzzle.Index = [.. Enumerable.Range(0, puzzle.Pieces.Length).Select(i => (byte)i)];
        for (var i = 0; i < TrayOrders; i++)
        {
            random.Shuffle(puzzle.Index);
            if (puzzle.Rotates)
                puzzle.Turns = Array.ConvertAll(puzzle.Index, _ => (byte)random.Next(6));
            if (TrayLayout.Fits(puzzle.Pieces, puzzle.Width, puzzle.Index, puzzle.Turns))
                return true;
        }
        return false;
    }

    static ulong Seed(string name)
    {
        var seed = 14695981039346656037;
        foreach (var letter in name)
            seed = (seed ^ letter) * 1099511628211;
        return seed;
    }
}
