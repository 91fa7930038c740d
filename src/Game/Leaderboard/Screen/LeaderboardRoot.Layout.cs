/*
 * Holds the parts of the ranking screen and puts them into a page frame. Layout connects the
 * list's and the bubble's events to this class and returns the frame, still inactive. Each call
 * would subscribe the handlers again, so it is meant to run once for an instance.
 */
using Cellora.Net;

namespace Cellora.Leaderboard;

partial class LeaderboardRoot
{
    readonly LeaderboardHandler leaderboard = new();
    readonly LeaderboardStateIndicator stateIndicator = new();
    readonly HoverBubble showTeamBubble = new();

    /// <summary>
    /// Friends names no smaller tabs, so theirs are hidden, yet a click on it still opens the
    /// default, Local.
    /// </summary>
    readonly LeaderboardGroupButtonHandler groupBtnHandler = new(
        [
            new(Group.Players, "Players", "icon_player", SubGroup.Local, SubGroup.Global),
            new(Group.Team, "Teams", "icon_team", SubGroup.Local, SubGroup.Global),
            new(Group.Friends, "Friends", "icon_heart"),
        ],
        [new(SubGroup.Local, "My country", "icon_pin"), new(SubGroup.Global, "World", "icon_globe")]);

    public PageFrame Layout(Action close)
    {
        leaderboard.OnLoadDone += OnLoadDone;
        showTeamBubble.OnClickBubble += OnClickShowTeamBubble;
        showTeamBubble.Buttons.Add(
            new SmallButton(ButtonLook.Petrol, "View team") { Clicked = showTeamBubble.OnClickBubbleInternal });
        // The subtitle is chosen here once and does not follow a later change of server.
        return new("Ranking", Addresses.IsServerBuiltIn ? "On this computer only" : "By stars earned")
        {
            Active = false, Back = close,
            Body =
            {
                Spacing = 20,
                With =
                {
                    groupBtnHandler,
                    stateIndicator.Notice,
                    new Element("board") { Grows = true, Width = 592, With = { leaderboard, stateIndicator.View } },
                },
            },
            With = { this, showTeamBubble },
        };
    }
}
