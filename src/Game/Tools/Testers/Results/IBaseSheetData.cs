namespace Cellora.Tools;

/// <summary>One attempt at a level as a row of a sheet, or the row of titles above such rows.</summary>
interface IBaseSheetData
{
    int LevelIndex { get; }

    string? EndResult { get; }

    /// <summary>The moves that were allowed.</summary>
    int InitialMoveCount { get; }

    int UsedMoveCount { get; }

    /// <summary>The cells, from left to right.</summary>
    string?[] GetValue();
}
