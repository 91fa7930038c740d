/*
 * Takes the id of the team whose row or button was clicked.
 */
namespace Cellora.Teams;

interface ITeamButtonListener
{
    void OnClickTeamButton(string teamId);
}
