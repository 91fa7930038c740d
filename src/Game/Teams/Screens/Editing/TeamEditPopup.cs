/*
 * Edits the badge, description, closed flag and minimum level of the player's team. OnWillEnter
 * keeps the team as it was in before and hands the same team to teamEditHolder, whose teamData is
 * read on Save. An edit that changes nothing closes the popup without a call. Otherwise Save
 * merges it with a fresh read of the team, and just a successful answer closes with true.
 */
namespace Cellora.Teams;

/// <summary>Edits the player's own team, and closes with true once a change is saved.</summary>
[Guarded]
sealed class TeamEditPopup : BasePopupHandler, ITeamEditListener
{
    readonly TeamEditHolder teamEditHolder = new();
    HexButton saveButton = null!;
    Team before;

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        teamEditHolder.Setup(before = Teams.TeamData, this);
    }

    public void OnChangedTeamName(string text) => saveButton.Interactable = text.Length >= TeamChecks.ShortestName;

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

    /// <summary>
    /// A missing description equals an empty one here, so opening and saving a team without one
    /// does not count as a change.
    /// </summary>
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
        if (SettingsOf(team) == SettingsOf(before))
            Close();
        else if (await TeamCalls.Succeeds(Save(team)))
            Close(true);
    }

    /// <summary>The server takes all settings at once. Those that the player has not touched stay as another leader has set them.</summary>
    async Task<DBResult> Save(Team team)
    {
        var current = await Teams.GetTeamInfoAsync(team.UId, forceUpdate: true);
        if (!current.IsSuccess)
            return current.error;

        var (badge, description, isClosed, level) = SettingsOf(current.data);
        // A value equal to before gives way to the server's. If the level was 5 and another leader
        // has made it 8, an untouched 5 sends 8, while a 7 chosen here sends 7.
        return await Teams.EditTeamAsync(
            team.BadgeIndex == before.BadgeIndex ? badge : team.BadgeIndex,
            team.Description == (before.Description ?? "") ? description : team.Description,
            team.IsClosed == before.IsClosed ? isClosed : team.IsClosed,
            team.MinLevel == before.MinLevel ? level : team.MinLevel);
    }
}
