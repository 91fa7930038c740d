/*
 * Holds the five figures of one attempt, as PlayPageRecorder fills them in after a clear, and
 * writes them as text cells. Header and GetValue must list the columns in the same order, or the
 * titles no longer fit the rows.
 */
using static System.FormattableString;

namespace Cellora.Tools;

/// <summary>The short record, which our levels fill.</summary>
sealed class SolverResult : IBaseSheetData
{
    public static SheetHeader Header => new("LevelIndex", "EndResult", "RetryCount", "InitialMoveCount", "UsedMoveCount");

    public int LevelIndex { get; set; }

    public string? EndResult { get; set; }

    public int InitialMoveCount { get; set; }

    public int UsedMoveCount { get; set; }

    public int RetryCount { get; set; }

    public string?[] GetValue() =>
    [
        Invariant($"{LevelIndex}"), EndResult, Invariant($"{RetryCount}"),
        Invariant($"{InitialMoveCount}"), Invariant($"{UsedMoveCount}"),
    ];
}
