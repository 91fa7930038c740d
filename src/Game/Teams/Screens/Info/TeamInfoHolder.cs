namespace Cellora.Teams;

/// <summary>The facts of a team: a few as the header of the chat, or all of them in its popup.</summary>
[Guarded]
sealed partial class TeamInfoHolder : Component
{
    const int DescriptionLines = 3;

    string teamId = "";

    /// <summary>A record without members is no team, and changes nothing.</summary>
    public void Setup(Team teamInfo)
    {
        if (teamInfo.Members is not { } members)
            return;

        teamId = teamInfo.UId ?? "";
        badgeImage.Picture = TeamLook.Badge(teamInfo.BadgeIndex);
        (teamNameText.Text, memberCountText.Text) = (teamInfo.Name, TeamLook.MemberCountOf(teamInfo));
        teamScoreText.Text = Digits.Group(members.Values.Sum(static member => (long)member.Level));
        reqLevelText?.Text = Digits.Group(teamInfo.MinLevel);
        teamTypeText?.Text = teamInfo.IsClosed ? "Closed" : "Open";
        closedIcon?.Active = teamInfo.IsClosed;
        teamIdText?.Text = teamId;
        if (descriptionText is not { } description)
            return;

        description.Text = teamInfo.Description?.ReplaceLineEndings(" ");
        description.Active = !string.IsNullOrWhiteSpace(description.Text);
        description.Height = Math.Min(description.PreferredSize.Y, DescriptionLines * description.Font.LineHeight) + 1;
    }

    /// <summary>There the player may edit the team, or find that they were promoted. Neither raises an event.</summary>
    void OnClickInfo()
    {
        var teams = TeamDBController.Instance;
        TeamInfoPopup.OpenPopup(teams.TeamData.UId, TeamInfoPopup.ByTeams, _ =>
        {
            Setup(teams.TeamData);
            teams.UpdateMyInfoAsync().Forget();
        });
    }

    void OnClickTeamId()
    {
        Device.Clipboard = teamId;
        MessageBoxAnim.Show("Copied");
    }
}
