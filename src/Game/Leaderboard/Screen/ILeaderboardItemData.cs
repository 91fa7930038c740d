namespace Cellora.Leaderboard;

/// <summary>An entry of a board that an <see cref="ILeaderboardDataBridge"/> brings.</summary>
interface ILeaderboardItemData
{
    int Rank { get; }
}
