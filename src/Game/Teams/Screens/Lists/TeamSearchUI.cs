namespace Cellora.Teams;

/// <summary>The Search view. It forgets what it has found when it is left.</summary>
[Guarded]
sealed class TeamSearchUI : TeamListView
{
    TextBox searchText = null!;
    StateView suggestion = null!;

    public override Element Layout() => new Column
    {
        Spacing = 24,
        With =
        {
            this,
            TeamLook.InputLine(searchText = new TextBox("Team name") { MaxLength = 40 }, "icon_search", "find", OnClickSearch),
            List,
            (suggestion = new StateView("icon_search", "Find a team", "Type at least three characters.")
            {
                new HexButton(ButtonLook.Petrol, "Show suggestions")
                {
                    Font = Fonts.Name, Width = 360, Sound = TeamLook.ClickSound, ClickedAsync = UpdateList,
                },
            }),
        },
    };

    public override void Redraw() => Abandon();

    /// <summary>A player who has asked a team sees it wait among the others.</summary>
    public override void Refresh() => List.Refresh();

    public override void OnClickTeamButton(string teamId) => OpenTeam(teamId, TeamInfoPopup.BySearch);

    protected override void OnEnabled() => ShowTeams([]);

    protected override void Abandon()
    {
        StopLoading();
        ShowTeams([]);
    }

    protected override void ShowTeams(IReadOnlyList<Team> teams)
    {
        (List.Active, suggestion.Active) = (teams.Count > 0, teams.Count == 0);
        List.Show(teams, () => List.ScrollTo(0));
    }

    protected override void OnListLoaded(bool isRead)
    {
        if (List.Items.Count == 0)
            MessageBoxAnim.Show(ReasonForNone(isRead));
    }

    void OnClickSearch()
    {
        if (TeamCalls.StopsForMaintenance())
            return;
        if (searchText.Text.Length < TeamChecks.ShortestName)
            Refuse(TeamChecks.TooShortText);
        else
            Search(searchText.Text).Forget();
    }

    async Task Search(string text)
    {
        StopLoading();
        var result = await TeamCalls.Locked(Teams.SearchTeamAsync(text, null, MostTeams));
        ShowTeams(result.data.Teams);
        if (result.data.Teams.Count == 0)
            Refuse(ReasonForNone(result.IsSuccess));
    }

    static string ReasonForNone(bool isRead) => isRead ? "No Results!" : TeamCalls.UnstableText;

    /// <summary>The player goes on typing the name.</summary>
    void Refuse(string reason)
    {
        MessageBoxAnim.Show(reason);
        searchText.Edit();
    }
}
