namespace Cellora;

/// <summary>A level that the player has left by closing the game.</summary>
/// <param name="Print">Tells whether the catalogue still has the same level.</param>
/// <param name="Board">As it was left.</param>
/// <param name="HasPaid">Coins went into help that would be lost with it.</param>
/// <param name="Removers">Those that were paid: each makes the next one cheaper.</param>
/// <param name="Day">Of a daily puzzle: it waits no longer than that.</param>
sealed record UnfinishedLevel(string Print, BoardState Board, bool HasPaid, int Removers, DateOnly? Day = null);
