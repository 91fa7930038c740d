namespace Cellora.Teams;

/// <summary>The Join view: the teams that the server recommends.</summary>
[Guarded]
sealed class TeamListUI : TeamListView
{
    public override Element Layout() => new Column { this, List };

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
}
