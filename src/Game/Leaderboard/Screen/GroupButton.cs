namespace Cellora.Leaderboard;

/// <summary>A tab of the ranking, and the smaller tabs that show with it.</summary>
sealed record GroupButton(Group GroupType, string Text, string Icon, params SubGroup[] SupportSubGroupTypes)
{
    /// <summary>What a click on the tab opens.</summary>
    public SubGroup DefaultSubGroupType { get; init; } = SubGroup.Local;
}
