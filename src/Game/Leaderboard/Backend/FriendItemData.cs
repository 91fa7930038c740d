/*
 * Gives friends a type of their own, with UserItemData's fields unchanged.
 */
namespace Cellora.Leaderboard;

sealed class FriendItemData : UserItemData;
