/*
 * Draws one member in the popup's list. The constructor builds the parts once, and SetData fills
 * them for whichever member the row is given. A click sends that member, with the row's middle, to
 * an ITeamMemberClickListener above.
 */
namespace Cellora.Teams;

/// <summary>A member's row: place, name, rank and stars.</summary>
[Guarded]
sealed class TeamMemberListItem : ListRow
{
    const int Medals = 3;

    readonly Icon rankImg;
    readonly Label rank;
    readonly Label memberName;
    readonly JobPositionTag jobPositionTag;
    readonly Label level;
    TeamMember memberData;

    /// <summary>
    /// The row itself is silent: TeamInfoPopup plays the sound once it knows that the click opens
    /// the menu.
    /// </summary>
    public TeamMemberListItem()
    {
        (Surface, Sound, Clicked) = (Surface.Field, null, OnClick);
        (Body.Padding, Body.Spacing) = (new(14, 0, 20, 0), 12);
        Body.Add(rankImg = new Icon("", 52));
        Body.Add(rank = new Label("", Fonts.Name) { Width = 52, Color = Palette.Umber });
        Body.Add(new Row
        {
            Grows = true, Spacing = 12,
            With = { (memberName = TeamLook.OneLine(Fonts.Name, Palette.Slate)), (jobPositionTag = new JobPositionTag()) },
        });
        Body.Add(TeamLook.Figure(new Icon("star", 28), level = new Label("", Fonts.Name) { Color = Palette.Slate }));
    }

    /// <param name="index">The place, from 0.</param>
    /// <param name="member">Who holds it.</param>
    public void SetData(int index, TeamMember member)
    {
        memberData = member;
        jobPositionTag.Initialize(member.Rank);
        (rankImg.Active, rank.Active) = (index < Medals, index >= Medals);
        // Index 2 shows rank_medal_3, index 3 the text 4. Rows are reused, so both parts are
        // switched each time, while a hidden medal may keep its old picture.
        if (rankImg.Active)
            rankImg.Picture = "rank_medal_" + Digits.Group(index + 1);
        (rank.Text, memberName.Text, level.Text) = (Digits.Group(index + 1), member.UserName, Digits.Group(member.Level));
    }

    /// <summary>
    /// Without a listener above, the click does nothing.
    /// </summary>
    void OnClick() => FindAbove<ITeamMemberClickListener>()?.OnClickTeamMember(memberData, ToWorld(Rect.Center));
}
