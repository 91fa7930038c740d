namespace Cellora.Leaderboard;

/// <summary>For a source of boards other than the leaderboard service. There is none so far.</summary>
interface ILeaderboardDataBridge
{
    Group GroupType { get; }

    Task<(List<ILeaderboardItemData> Items, ILeaderboardItemData? Mine)> GetLeaderboardItemDatas(SubGroup subGroupType);
}
