using Cellora.Tools;

namespace Cellora.Levels;

/// <summary>Makes a single level: cuts many boards into blocks and keeps the puzzle that comes closest to the plan.</summary>
sealed class LevelMaker(BoardBook book)
{
    const int MaxBoards = 40;
    const int CutsPerBoard = 12;
    const int BlockAttempts = 60;
    const int SolverLimit = 20000;

    /// <summary>A drawn board may differ from the planned size by as many cells.</summary>
    const int DrawingSlack = 6;

    /// <summary>This close to the wanted effort nobody feels the difference.</summary>
    const double CloseEnough = 1.15;

    /// <summary>The same for ever for the same level, as long as others take the same <see cref="Puzzle.Keys"/>.</summary>
    public Puzzle Make(PackagePlan plan, int number, HashSet<string> taken)
    {
        var random = new SeededRandom(Seed($"{plan.Name}.{number}"));
        var target = plan.EffortOf(number);
        Puzzle? best = null;
        for (var i = 0; i < MaxBoards && (best == null || Distance(best) > CloseEnough); i++)
        {
            // Some kinds have few boards of a size, or only far too easy ones. Mirrored ones never run dry.
            var isTooFar = best == null || (Distance(best) > 2 && plan.Boards.Length > 1);
            var kind = i > MaxBoards / 2 && isTooFar ? "mirror" : plan.Boards[(number - 1) % plan.Boards.Length];
            var cells = plan.CellsOf(number) + 3 * i / MaxBoards; // there are few small boards: a larger one is new
            var (name, board) = ChooseBoard(plan, number, kind, cells, random);
            if (board == null || taken.Contains(Puzzle.BoardKey(plan.Name, EditBoard.FreeCells(board))))
                continue;
            for (var cut = 0; cut < CutsPerBoard; cut++)
                if (Cut(plan, number, board, random) is { } puzzle && IsBetter(puzzle) && !taken.Contains(puzzle.Key)
                    && EditGenerator.Deal(random, puzzle.Pieces, puzzle.Width, puzzle.Rotates) is var (index, turns)
                    && puzzle with { Board = name, Index = index, Turns = turns } is { NeedsNoTurn: false } dealt)
                    best = dealt;
        }
        return best ?? throw new InvalidOperationException($"No level {number} of {plan.Name} works out: change its row");

        bool IsBetter(Puzzle puzzle) => best == null || Distance(puzzle) < Distance(best);

        // No level takes less than one move a block.
        double Distance(Puzzle puzzle) =>
            Math.Max(puzzle.Effort, target) / Math.Min(puzzle.Effort, Math.Max(target, puzzle.Blocks));
    }

    /// <summary>Cuts a board into blocks; nothing when they are dull, a decoy is none, or their effort cannot be told.</summary>
    static Puzzle? Cut(PackagePlan plan, int number, int[][] board, Random random)
    {
        var info = plan.Info;
        var cells = EditBoard.Count(board, EditBoard.Free);
        var generator = new EditGenerator(random)
        {
            customBoard = board,
            isCustomBoard = true,
            blockCount = plan.BlocksOf(number, cells),
            minBlockTile = info.minBlockTile,
            maxBlockTile = info.maxBlockTile,
            isRotate = info.rotatePackage,
            isFake = plan.IsHard(number),
            fakeCount = info.fakeCount,
            blockAttempts = BlockAttempts,
        };
        if (!generator.FillBoard() || generator.ConvertLevel() is not { } pieces)
            return null;
        var puzzle = new Puzzle(board.Length, board[0].Length, pieces, generator.blockCount, info.rotatePackage);
        if (!puzzle.IsLively)
            return null;
        var solver = new LevelSolver(puzzle, SolverLimit);
        return solver.GaveUp || solver.DecoyFits ? null : puzzle with { Effort = solver.Effort };
    }

    /// <summary>
    /// A board drawn by hand, if there are some of this kind and about this size, or one that is grown. A package of a
    /// single kind shows its drawings in order, from A to Z.
    /// </summary>
    (string Name, int[][]? Board) ChooseBoard(PackagePlan plan, int number, string kind, int cells, Random random)
    {
        var drawn = book.Of(kind);
        if (plan.Boards.Length == 1 && number <= drawn.Length)
            return drawn[number - 1];
        drawn = Array.FindAll(drawn, board => Math.Abs(EditBoard.Count(board.Cells, EditBoard.Free) - cells) <= DrawingSlack);
        if (plan.Boards.Length > 1 && drawn.Length > 0)
            return drawn[random.Next(drawn.Length)];
        var symmetries = Array.FindAll(BoardSymmetry.All, symmetry => symmetry.Suits(kind));
        if (symmetries.Length == 0)
            return ChooseBoard(plan, number, "mirror", cells, random);
        var symmetry = symmetries[random.Next(symmetries.Length)];
        return (kind, BoardShapes.Grow(random, symmetry, cells, isRing: kind == "ring"));
    }

    static ulong Seed(string name)
    {
        var seed = 14695981039346656037;
        foreach (var letter in name)
            seed = (seed ^ letter) * 1099511628211;
        return seed;
    }
}
