/*
 * Accepts only PlayerItemData; Take empties the item for anything else.
 */
namespace Cellora.Leaderboard;

sealed class BillboardPlayerItemData : BillboardUserItemDataBase
{
    protected override bool SetItemData(IResponseItemData? entry) => Take(entry as PlayerItemData);
}
