/*
 * Holds one entry for SolverWebRequest.SendLog, which sends null texts as empty and leaves out the
 * extra values when Values is null.
 */
namespace Cellora.Tools;

sealed class DefaultSolverWebRequestParameter : ISolverWebRequestParameter
{
    public string? RunGroup { get; set; }

    public int LevelIndex { get; set; }

    public TimeSpan ExecutionTime { get; set; }

    public string? EndResult { get; set; }

    public int InitialMoveCount { get; set; }

    public int UsedMoveCount { get; set; }

    public string?[]? Values { get; set; }
}
