namespace Cellora.Leaderboard;

/// <summary>One of the smaller tabs below those of the groups.</summary>
sealed record SubGroupButton(SubGroup SubGroupType, string Text, string Icon);
