using System.Numerics;

namespace Cellora.Leaderboard;

/// <summary>A row tells the nearest one above it. The position is the row's middle, in the world.</summary>
interface ILeaderboardItemClickListener
{
    void OnClickLeaderboardItem(BillboardItemData data, Vector2 pos);

    void OnClickMyLeaderboardItem(BillboardItemData data, Vector2 pos);
}
