/*
 * Collects the figures of one attempt and turns them into a row of fifteen text cells. GetValue
 * lists them in the order of the titles in Match3SolverHeader, so a column has to be added or
 * moved in both places.
 */
using System.Globalization;
using static System.FormattableString;

namespace Cellora.Tools;

/// <summary>The long record, for games with missions, cascades and shuffles.</summary>
sealed class Match3SolverResult : IBaseSheetData
{
    public string? RepoId { get; set; }

    public int LevelIndex { get; set; }

    public Match3GameEndReason CustomEndResult { get; set; }

    public string EndResult => CustomEndResult.ToString();

    public int InitialMoveCount { get; set; }

    public int UsedMoveCount { get; set; }

    public int ShuffleCount { get; set; }

    public IEnumerable<(string Name, int Count)> LeftMissions { get; set; } = [];

    public IEnumerable<(string Name, int Count)> LeftEntities { get; set; } = [];

    public List<(int X, int Y)> MoveCoordinates { get; } = [];

    public int CascadeCount { get; set; }

    public int MaxCascadeCount { get; set; }

    public int StarCount { get; set; }

    public int DynamicDifficulty { get; set; }

    /// <summary>
    /// The try number is not stored but read from SolverManager at this moment: a CurrentPlayCount
    /// of 0 gives try 1. The row must be built before that count moves on.
    /// </summary>
    public string?[] GetValue() =>
    [
        RepoId ?? "", Device.Version, Cell(LevelIndex), Cell(SolverManager.Instance.CurrentPlayCount + 1), EndResult,
        Cell(InitialMoveCount), Cell(UsedMoveCount), Cell(ShuffleCount),
        Cell(LeftMissions), Cell(LeftEntities), Cell(MoveCoordinates),
        Cell(CascadeCount), Cell(MaxCascadeCount), Cell(StarCount), Cell(DynamicDifficulty),
    ];

    static string Cell(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// The pairs ("Box", 3) and ("Ice", 1) become "Box:3,Ice:1", and a move at (2, 5) becomes
    /// "2:5". No pairs give an empty cell.
    /// </summary>
    static string Cell<T>(IEnumerable<(T, int)> pairs) =>
        string.Join(',', pairs.Select(static pair => Invariant($"{pair.Item1}:{pair.Item2}")));
}
