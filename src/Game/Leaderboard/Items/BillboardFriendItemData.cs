/*
 * Accepts only FriendItemData; Take empties the item for anything else.
 */
namespace Cellora.Leaderboard;

sealed class BillboardFriendItemData : BillboardUserItemDataBase
{
    protected override bool SetItemData(IResponseItemData? entry) => Take(entry as FriendItemData);
}
