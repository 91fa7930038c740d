namespace Cellora.Leaderboard;

sealed record SubGroupButton(SubGroup SubGroupType, string Text, string Icon);
