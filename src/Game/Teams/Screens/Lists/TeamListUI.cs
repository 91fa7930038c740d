namespace Cellora.Teams;

/// <summary>The Join view: the teams that the server recommends.</summary>
[Guarded]
sealed class TeamListUI : TeamListView
{
    readonly StateView noTeams = new("icon_team", "No team to join", "Create your own, and others can find it.") { Active = false };

    public override Element Layout() => new Column { this, List, noTeams };

    public override void Redraw()
    {
        Activate();
        UpdateList().Forget();
    }

    public override void OnClickTeamButton(string teamId)
    {
        if (Teams.IsPendingTeamId(teamId))
            MessageBoxAnim.Show(PendingText);
        else
            OpenTeam(teamId, TeamInfoPopup.ByTeams);
    }

    protected override void OnEnabled() => UpdateList().Forget();

    protected override void OnListLoaded(bool hasNoTeams) => (List.Active, noTeams.Active) = (!hasNoTeams, hasNoTeams);
}
