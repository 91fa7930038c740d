/*
 * Carries each change of the list's state to the screen.
 */
namespace Cellora.Leaderboard;

interface ILeaderboardStateListener
{
    void OnChangeLeaderboardState(LeaderboardState state);
}
