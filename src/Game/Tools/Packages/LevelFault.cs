using Cellora.Data;

namespace Cellora.Tools;

/// <summary>Proves that a level can be played: the stored solution fills its board, and the tray takes all pieces.</summary>
static class LevelFault
{
    public static string? Find(Level level)
    {
        var count = level.level.Length;
        if (level.width * level.height > EditBoard.MaxCells)
            return "the board is too large for its cell numbers";
        if (count > TrayLayout.MaxPieces)
            return $"{count} pieces, but only {TrayLayout.MaxPieces} colours";
        if (level.blockcount < 1 || level.blockcount > count || level.isFake != level.blockcount < count)
            return "real pieces and decoys are mixed up";
        if (!level.index.Order().SequenceEqual(Enumerable.Range(0, count).Select(i => (byte)i)))
            return "the tray does not deal every piece once";
        if (level.isRotate && (level.rotateIndex?.Length != count || level.rotateIndex.Any(turn => turn > 5)))
            return "the turns of the pieces are missing";
        if (level.level.Any(piece => !IsWhole(piece, level)))
            return "a piece is empty, torn or reaches beyond the board";
        return FindOverlap(level) ?? (TrayLayout.Fits(level) ? null : "the tray is too small for the pieces");
    }

    /// <summary>What makes a playable level easier than it claims. A board beyond the solver's size passes.</summary>
    /// <param name="limit">The most blocks that a search lays.</param>
    public static string? FindShortCut(Level level, int limit = int.MaxValue)
    {
        var puzzle = Puzzle.Of(level);
        return puzzle.Cells.Length > LevelSolver.MaxCells ? null
            : level.isFake && new LevelSolver(puzzle, limit).DecoyFits ? "a decoy is part of a solution"
            : puzzle.FitsAsDealt(limit) ? "no block has to be turned"
            : null;
    }

    /// <summary>Lays every real piece where the solution says. Each has to find its cells free.</summary>
    static string? FindOverlap(Level level)
    {
        var covered = new HashSet<byte>(level.hinder ?? []);
        foreach (var cell in level.level.Take(level.blockcount).SelectMany(piece => piece))
            if (!covered.Add(cell))
                return $"the solution covers cell {cell} twice";
        return null;
    }

    public static bool IsWhole(byte[] piece, Level level)
    {
        if (piece.Length == 0 || piece.Any(cell => cell >= level.width * level.height))
            return false;
        var board = EditBoard.Create(level.width, level.height, EditBoard.Outside);
        foreach (var cell in BlockShape.Of(piece, level.width))
            board[cell.X][cell.Y] = EditBoard.Free;
        return EditBoard.FindAreas(board).Count == 1;
    }
}
