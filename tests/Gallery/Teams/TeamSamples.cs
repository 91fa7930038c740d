/*
 * Shows the team screens with scripted data: most samples hand a stepped game its teams, an own
 * team or chat lines, open the teams tab, and then click their way to the state to be seen. The
 * script has to be in place when the tab opens, so those calls come first in each chain and the
 * clicks last. The popups and the locked tab need no game and are shown or built directly.
 * OddNames supplies the difficult texts, which some samples pick by index.
 */
using Cellora.Net;
using Cellora.Teams;

namespace Cellora.Gallery;

static class TeamSamples
{
    /// <summary>
    /// Some samples take entries by position, so a new one belongs at the end: 0 has emoji, 1
    /// Korean, 2 right-to-left Arabic, 3 five hundred letters without a place to break, 4 markup
    /// tags, and 5 line breaks.
    /// </summary>
    public static readonly string[] OddNames =
    [
        "🐝🍯 Honey 👩‍👩‍👧‍👦 hive 🐝🐝🐝🐝🐝🐝🐝🐝🐝🐝", "육각형 퍼즐을 사랑하는 사람들의 즐거운 모임입니다",
        "لاعب الألغاز السداسية الأسرع في المدينة كلها", new('W', 500), "<b><color=red>Red</color><sprite=7>",
        "Three\nlines\nhigh",
    ];

    [Sample]
    static void TeamsJoin(SteppedGame game) => game.ScriptTeams().OpenTeams();

    [Sample]
    static void TeamsNone(SteppedGame game)
    {
        // An empty list, unlike the call without arguments, leaves the tab without a team to show.
        game.ScriptTeams([]);
        // The address is handed back as it is, so that the server merely counts as built in.
        Addresses.UseServer(Addresses.Server, isBuiltIn: true);
        game.OpenTeams();
    }

    [Sample]
    static void TeamsOddNames(SteppedGame game) => game.ScriptTeams(OddNames).OpenTeams();

    [Sample]
    static void TeamsSearch(SteppedGame game) => game.ScriptTeams().OpenTeams().Click("Search");

    [Sample]
    static void TeamsCreate(SteppedGame game) => game.ScriptTeams().OpenTeams().Click("Create");

    [Sample]
    static void TeamsOffline(SteppedGame game)
    {
        // Set before the tab opens, so that the chat refuses from its first attempt on.
        game.Chat.Manner = ChatManner.Refusing;
        game.ScriptTeams().OpenTeams();
    }

    [Sample]
    static Element TeamsLocked()
    {
        var tab = new TeamTab();
        var panel = tab.Layout(back: static () => { });
        tab.Init(new Band());
        panel.Active = true;
        return panel;
    }

    [Sample]
    static void TeamInfo(SteppedGame game)
    {
        game.ScriptOwnTeam().OpenTeams().Click("icon_info");
        game.Click("Snorkelbun");
    }

    [Sample]
    static void TeamInfoOfOthers(SteppedGame game) => game.ScriptTeams().OpenTeams().Click("View");

    [Sample]
    static void TeamInfoOddNames(SteppedGame game) =>
        game.ScriptOwnTeam("Member", OddNames, text: OddNames[3]).OpenTeams().Click("icon_info");

    [Sample]
    static void TeamEdit(SteppedGame game)
    {
        game.ScriptOwnTeam().OpenTeams().Click("icon_info");
        game.Click("Edit");
    }

    [Sample]
    static void TeamBadges() => TeamPopupUtility.Show(nameof(SelectBadgePopup), 7);

    [Sample]
    static void TeamPlayerName() => TeamPopupUtility.Show(nameof(InputNamePopup));

    [Sample]
    static void TeamQuestion() => TeamPopupUtility.Show(nameof(CommonTwoButtonPopup), new CommonTwoButtonPopup.Param(
        "Kick Member?", "Do you want to kick\n<color=#DA329E>Noodlewisp</color> out of your\nteam?", "Cancel", "Kick!"));

    [Sample]
    static void TeamChat(SteppedGame game) => game.ScriptOwnTeam().OpenTeams().ShowChat(
        (ChatType.Normal, "Fizzlewick", "Harbour 14 took me all evening. Where does the long block go?"),
        (ChatType.Normal, "Pebblewhisk", "Along the left rim. Lay it first!"),
        (ChatType.System, "Tumblequill", "Tumblequill joined the guild!"),
        (ChatType.Normal, "Tumblequill", "Hello, marmots!"),
        (ChatType.HeartRequest, "Snorkelbun", ""),
        (ChatType.JoinRequest, "Wobblefern", ""),
        (ChatType.Normal, "Pebblewhisk", "Welcome, make yourself at home."));

    [Sample]
    static void TeamChatOddLines(SteppedGame game) => game.ScriptOwnTeam(text: OddNames[1]).OpenTeams().ShowChat(
        (ChatType.Normal, OddNames[0], OddNames[3]),
        (ChatType.Kicked, "", OddNames[1] + OddNames[0]),
        (ChatType.Normal, OddNames[3], OddNames[0]),
        (ChatType.System, "", "لاعب الألغاز joined the guild!"),
        (ChatType.Normal, OddNames[1], OddNames[2]),
        (ChatType.JoinRequest, OddNames[3], ""),
        (ChatType.Normal, "Pebblewhisk", OddNames[4]));
}
