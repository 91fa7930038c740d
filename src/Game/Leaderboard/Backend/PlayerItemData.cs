/*
 * Tells ranked players from friends by type alone, adding no fields.
 */
namespace Cellora.Leaderboard;

sealed class PlayerItemData : UserItemData;
