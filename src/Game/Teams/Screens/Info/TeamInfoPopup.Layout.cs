/*
 * Lays out the team popup: the details, the scrolling member list, then Leave and Edit for the
 * player's own team or Join for another. The elements are kept in fields because UpdateTeamInfo
 * fills them and switches the buttons whenever the team or the player's data changes. The member
 * menu lies outside the body and hands its choices to the OnClick handlers.
 */
namespace Cellora.Teams;

partial class TeamInfoPopup
{
    /// <summary>
    /// Counted twice in the list's width, once for each side: the list is 48 wider than a card.
    /// </summary>
    const float Gutter = 24;

    readonly TeamInfoHolder teamInfoHolder = new();
    RecyclingList<(int Index, TeamMember Member), TeamMemberListItem> memberList = null!;
    Row memberBtnGroup = null!;
    HexButton editBtn = null!;
    HexButton joinBtn = null!;
    MemberBubble leaderMenu = null!;

    protected override PopupFrame Frame() => new("Team info")
    {
        Closed = OnClickClose,
        Body =
        {
            teamInfoHolder.DetailLayout(),
            (memberList = new(static () => new(), static (row, item) => row.SetData(item.Index, item.Member))
            {
                Size = new(TeamLook.CardWidth + 2 * Gutter, 520), Gutter = Gutter, RowHeight = Field.Tall, Spacing = 8,
                With = { new ScrollBar { Color = Palette.Clay } },
            }),
            (memberBtnGroup = new Row
            {
                Spacing = 16, Align = Align.Center,
                With =
                {
                    Foot(ButtonLook.QuietLoss, "Leave", "icon_leave", OnClickLeave),
                    (editBtn = Foot(ButtonLook.Petrol, "Edit", "icon_pencil", OnClickEdit)),
                },
            }),
            (joinBtn = new HexButton(ButtonLook.Amber, "Join")
            {
                Width = 360, Sound = TeamLook.ClickSound, ClickedAsync = OnClickJoin,
            }),
        },
        With = { (leaderMenu = new MemberBubble(OnClickMakeCoLeader, OnClickDemoteCoLeader, OnClickKick)) },
    };

    /// <summary>
    /// Two of these and the spacing make 256 + 16 + 256 = 528. A plain member sees Leave alone, in
    /// the middle.
    /// </summary>
    static HexButton Foot(ButtonLook look, string text, string icon, Func<Task> clicked) =>
        new(look, text, icon) { Width = 256, Font = Fonts.Name, Sound = TeamLook.ClickSound, ClickedAsync = clicked };
}
