/*
 * Shows a team's badge, name and member count, and whether the player's request to it is pending.
 * SetData fills the row for each team it is given, and a click passes the id kept there to an
 * ITeamButtonListener above.
 */
namespace Cellora.Teams;

/// <summary>A team in a list. The row and its button do the same.</summary>
[Guarded]
sealed class TeamListItem : ListRow
{
    readonly Icon teamBadge;
    readonly Label teamName;
    readonly Label memberCount;
    readonly SmallButton btn;
    string teamId = "";

    public TeamListItem()
    {
        (Sound, Clicked, Body.Padding) = (TeamLook.ClickSound, OnClickJoin, new(20, 0, 16, 0));
        Body.Add(teamBadge = new Icon("", 72));
        Body.Add(new Column
        {
            Grows = true, Spacing = 4,
            With =
            {
                (teamName = TeamLook.OneLine(Fonts.Name, Palette.Slate)),
                TeamLook.MemberCount(out memberCount),
            },
        });
        Body.Add(btn = new SmallButton(ButtonLook.Petrol, "View") { Width = 148, Sound = Sound, Clicked = OnClickJoin });
    }

    public void SetData(Team teamInfo)
    {
        teamId = teamInfo.UId ?? "";
        (teamName.Text, memberCount.Text) = (teamInfo.Name, TeamLook.MemberCountOf(teamInfo));
        teamBadge.Picture = TeamLook.Badge(teamInfo.BadgeIndex);
        // This turns off the button alone. The row can still be clicked, and TeamListUI then tells
        // the player that the request is waiting.
        btn.Interactable = !TeamDBController.Instance.IsPendingTeamId(teamId);
        btn.Text = btn.Interactable ? "View" : "Pending";
    }

    void OnClickJoin() => FindAbove<ITeamButtonListener>()?.OnClickTeamButton(teamId);
}
