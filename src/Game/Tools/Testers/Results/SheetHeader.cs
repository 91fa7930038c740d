namespace Cellora.Tools;

/// <summary>A row of titles. It stands for no attempt, so nobody reads its numbers.</summary>
class SheetHeader(params string[] titles) : IBaseSheetData
{
    public int LevelIndex { get; set; }

    public string? EndResult { get; set; }

    public int InitialMoveCount { get; set; }

    public int UsedMoveCount { get; set; }

    public string?[] GetValue() => [.. titles];
}
