namespace Cellora.Teams;

/// <summary>Edits the player's own team, and closes with true once a change is saved.</summary>
[Guarded]
sealed class TeamEditPopup : BasePopupHandler, ITeamEditListener
{
    readonly TeamEditHolder teamEditHolder = new();
    HexButton saveButton = null!;

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        teamEditHolder.Setup(Teams.TeamData, this);
    }

    public void OnChangedTeamName(string text) => saveButton.Interactable = !TeamChecks.IsTooShort(text);

    public void OnChangedDescription(string text) { }

    protected override PopupFrame Frame() => new("Edit team")
    {
        Closed = OnClickClose,
        Body =
        {
            teamEditHolder.Layout(isNameFixed: true),
            (saveButton = new HexButton(ButtonLook.Amber, "Save") { Sound = TeamLook.ClickSound, ClickedAsync = OnClickSave }),
        },
    };

    static (int, string, bool, int) SettingsOf(Team team) =>
        (team.BadgeIndex, team.Description ?? "", team.IsClosed, team.MinLevel);

    async Task OnClickSave()
    {
        if (!TeamCalls.StopsForMaintenance())
            await EditTeam(teamEditHolder.teamData);
    }

    async Task EditTeam(Team team)
    {
        if (TeamChecks.StopsForBadWords(team))
            return;
        if (SettingsOf(team) == SettingsOf(Teams.TeamData))
            Close();
        else if (await TeamCalls.Succeeds(Teams.EditTeamAsync(team.BadgeIndex, team.Description, team.IsClosed, team.MinLevel)))
            Close(true);
    }
}
