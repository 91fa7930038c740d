namespace Cellora.Tools;

/// <summary>What a run of the solver plays, and where its results go.</summary>
/// <param name="sheetName">Blank for no sheet.</param>
/// <param name="levels">See <see cref="LevelList"/>.</param>
/// <param name="randomMode">Plays a random sample of them.</param>
/// <param name="randomModeCount">The size of that sample.</param>
/// <param name="advanceAfterWinning">A level that is cleared gets no further attempts.</param>
/// <param name="playCount">Attempts at each level.</param>
/// <param name="allowedMoveMultiplier">The automatic player may make so many moves for each one that it needs.</param>
sealed record SolverSetting(
    string? sheetName, string levels, bool randomMode, int randomModeCount, bool advanceAfterWinning, int playCount,
    float allowedMoveMultiplier);
