namespace Cellora.Tools;

/// <summary>One entry of the solver log.</summary>
interface ISolverWebRequestParameter
{
    string? RunGroup { get; }

    int LevelIndex { get; }

    /// <summary>
    /// Sent in the constant format: 90 seconds become 00:01:30.
    /// </summary>
    TimeSpan ExecutionTime { get; }

    string? EndResult { get; }

    int InitialMoveCount { get; }

    int UsedMoveCount { get; }

    /// <summary>
    /// Sent in this order as v1, v2 and so on; null adds none.
    /// </summary>
    string?[]? Values { get; }
}
