namespace Cellora.Teams;

interface ITeamTopNodeListener
{
    void OnClickTab(TabIndex tabIndex);
}
