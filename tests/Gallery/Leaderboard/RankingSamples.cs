/*
 * Shows the ranking page in its various states, each fed by scripted answers instead of a real
 * service. StartRanking boots the game, pretends a login and scripts the lists of players, teams
 * and friends; OpenRanking then goes to the page and lets it settle. A sample that wants other
 * answers sets them after StartRanking, and before the page or tab that asks for them is opened.
 */
using Cellora.Leaderboard;
using Cellora.Teams;

namespace Cellora.Gallery;

static class RankingSamples
{
    /// <summary>The account that <see cref="SteppedGame.PretendLogin"/> makes.</summary>
    public const string Me = "player-1";

    public static readonly string[] OddNames =
    [
        "🐝🍯 Honey 👩‍👩‍👧‍👦 hive 🐝🐝🐝🐝🐝🐝🐝", "육각형 퍼즐을 사랑하는 사람들의 모임입니다",
        "لاعب الألغاز السداسية الأسرع في المدينة كلها",
        "<b><color=red>Red</color><sprite=7>", new('W', 500), "Three\nlines\nhigh",
    ];

    static readonly string[] names = ["Zigglethorn", "Bramblesnoot", "Oddlewink", "Marzipanda77", "Twiddlegrub", "Plinkerdoodle"];
    /// <summary>
    /// The empty name stands for a player without a team. StartRanking leaves it out of the list of
    /// teams.
    /// </summary>
    static readonly string[] teams =
        ["Moonlit Mossfolk", "Paper Puffins", "Mossy Teacups", "", "Velvet Turnips", "Drowsy Comets"];

    [Sample]
    static void Ranking(SteppedGame game) => game.StartRanking().OpenRanking();

    [Sample]
    static void RankingBubble(SteppedGame game) => game.StartRanking().OpenRanking().Click("Oddlewink");

    [Sample]
    static void RankingOfTeams(SteppedGame game)
    {
        game.StartRanking().OpenRanking();
        // StartRanking uses each team's name as its id, so this makes the player a member of the
        // third team in the list.
        TeamDBController.Instance.GetBand().MyTeamId = teams[2];
        game.Click("Teams");
    }

    [Sample]
    static void RankingOfFriends(SteppedGame game) => game.StartRanking().OpenRanking().Click("Friends");

    [Sample]
    static void RankingWithoutFriends(SteppedGame game)
    {
        // Even without friends the list holds the player himself.
        var friends = new[] { Player(Me, "Pebblewhisk", 431) };
        game.StartRanking().Web.Answer("/board/players/friends", Json.Write(new { friends }));
        game.OpenRanking().Click("Friends");
    }

    /// <summary>
    /// The shift spreads the scores over all widths: 2147483647, 33554431, 524287, 8191, 127 and 1.
    /// The fifth entry, the name of 500 letters, is the player's own, and each name also serves as
    /// a team name.
    /// </summary>
    [Sample]
    static void RankingOddNames(SteppedGame game) => game.StartRanking().AnswerPlayers(
        [.. OddNames.Select((name, i) => Player(i == 4 ? Me : $"odd-{i}", name, int.MaxValue >> (6 * i), name, i))])
        .OpenRanking();

    [Sample]
    static void RankingEmpty(SteppedGame game) => game.StartRanking().AnswerPlayers([]).OpenRanking();

    [Sample]
    static void RankingLoading(SteppedGame game)
    {
        game.StartRanking().Web.KeepSilent("/board");
        game.OpenRanking();
    }

    [Sample]
    static void RankingOffline(SteppedGame game)
    {
        game.StartRanking().Web.Refuse("/board");
        game.OpenRanking();
    }

    [Sample]
    static void RankingMaintenance(SteppedGame game)
    {
        // The players' list has been opened by now, so the failure meets the teams' list.
        game.StartRanking().OpenRanking().Web.Answer("/board", "", 503);
        game.Click("Teams");
    }

    [Sample]
    static void RankingSaved(SteppedGame game)
    {
        // Goes back to the list that was opened before the service failed.
        RankingMaintenance(game);
        game.Click("Players");
    }

    /// <summary>A game with an account and a scripted service, in whose list of 150 the player is the 148th.</summary>
    public static SteppedGame StartRanking(this SteppedGame game)
    {
        game.StartDirector();
        game.PretendLogin();
        // The first six have names of their own, and from the seventh on they are "Puzzler 7" and
        // so forth. Every sixth, beginning with the fourth, has no team.
        object[] players = [.. Enumerable.Range(0, 150).Select(static i => i == 147
            ? Player(Me, "Pebblewhisk", 431, "Moss Marmots", 0)
            : Player($"other-{i}", i < names.Length ? names[i] : $"Puzzler {i + 1}", 2418 - 13 * i, teams[i % 6], 7 * i % 95))];
        // The five teams score 41205, 20602, 13735, 10301 and 8241, with 28 members down to 16.
        var ranked = teams.Where(static name => name != "").Select(static (name, i) => new
        {
            teamId = name, name, score = 41_205 / (i + 1), memberCount = 28 - 3 * i, metaData = new { badgeIndex = 11 * i },
        });
        game.Web.Answer("/board/teams/list", Json.Write(new { capacity = 30, global = ranked, local = ranked }));
        game.Web.Answer("/board/players/friends", Json.Write(new { friends = (object[])[players[1], players[3], players[147]] }));
        return game.AnswerPlayers(players);
    }

    /// <summary>
    /// The global and the local list get the same players.
    /// </summary>
    public static SteppedGame AnswerPlayers(this SteppedGame game, object[] players)
    {
        game.Web.Answer("/board/players/list", Json.Write(new { result = "success", global = players, local = players }));
        return game;
    }

    public static SteppedGame OpenRanking(this SteppedGame game)
    {
        PageManager.ChangeImmediate(SocialSceneHandler.PageName, SocialSceneHandler.Param.BILLBOARD);
        game.Pass(0.3f);
        return game;
    }

    /// <summary>
    /// The names of these parameters are also the keys in the JSON, so renaming one changes the
    /// answer. Without a team name teamInfo is null, not a team with an empty name.
    /// </summary>
    public static object Player(string userId, string name, int score1, string teamName = "", int badgeIndex = 0) => new
    {
        userId, name, score1,
        metaData = new { teamInfo = teamName == "" ? null : new { teamId = teamName, teamName, metaData = new { badgeIndex } } },
    };
}
