/*
 * Carries clicks on the tabs up to the ranking screen.
 */
namespace Cellora.Leaderboard;

interface ILeaderboardGroupButtonListener
{
    void OnClickGroupButton(GroupButton btn);

    void OnClickSubGroupButton(SubGroupButton btn);
}
