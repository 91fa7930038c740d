/*
 * Names the stages of a load; None also follows an abandoned one.
 */
namespace Cellora.Leaderboard;

enum LeaderboardState
{
    None,
    Loading,
    Connected,
    Disconnected,
}
