namespace Cellora.Leaderboard;

sealed class LeaderboardSetup : FolderSetup;
