/*
 * Signs a player in and scripts the server's answers for the team panel. ScriptTeams sets up a
 * player without a team; ScriptOwnTeam starts from that and answers the member and team calls
 * again with a team of the player's own. OpenTeams comes after either of them, and ShowChat feeds
 * lines straight to the chat's controller. The ids have to agree between the answers, as they link
 * the player, the list and the team.
 */
using System.Text.Json;
using Cellora.Consent;
using Cellora.Leaderboard;
using Cellora.Teams;

namespace Cellora.Gallery;

/// <summary>The team panel before servers that say what a sample or a test wants to see.</summary>
static class ScriptedTeams
{
    /// <summary>
    /// Goes into the login, the member answers and the chat, which is how the player's own entries
    /// are matched.
    /// </summary>
    public const string Me = "player-1";
    public const string MyTeam = "82c5e1f07a4d";

    /// <summary>
    /// The position gives the id, "team-0" for the first, and the first name also serves as the
    /// default for the detailed team.
    /// </summary>
    static readonly string[] teamNames =
    [
        "Moss Marmots", "Mossy Teacups", "Moonlit Mossfolk", "Captain Mossbeard", "Moss and Muffins", "Mosspuddle Club",
        "Sleepy Mosslings", "Mossy Noodles", "Paper Puffins", "Velvet Turnips",
    ];

    /// <summary>
    /// The second name must stay the one in the "/members/read" answers and in ShowChat, since
    /// ScriptTeam puts the player in that place.
    /// </summary>
    static readonly string[] memberNames =
        ["Fizzlewick", "Pebblewhisk", "Snorkelbun", "Quibblemoth", "Noodlewisp", "Tumblequill", "Crumbletoe", "Oddlewink"];

    /// <summary>A player without a team, who has asked the third of the list.</summary>
    public static SteppedGame ScriptTeams(this SteppedGame game, string[]? names = null)
    {
        game.PretendLogin(Me);
        Controllers.Publish(AgeCheckResult.Adult());
        game.Answer("/teams/list", new { result = "success", capacity = 50, teams = (names ?? teamNames).Select(ListedTeam) });
        game.Answer("/members/updateScore", new { result = "success" });
        // "team-2" is the id that ListedTeam gives to the third team.
        game.Answer("/members/read", new
        {
            result = "success",
            member = new { userID = Me, name = "Pebblewhisk", rank = "Awaiting", waitingTeams = new[] { "team-2" } },
        });
        // Describes the first team of the list. Without a rank nobody in it is the player, and the
        // second member leads.
        return game.ScriptTeam("team-0", teamNames[0], "Slow thinkers, warm tea.", memberNames, myRank: null);
    }

    /// <summary>The player is the second of its members. The first and the fourth are co-leaders.</summary>
    public static SteppedGame ScriptOwnTeam(
        this SteppedGame game, string myRank = "Leader", string[]? names = null, string? text = null)
    {
        // Replaces the answer that ScriptTeams has just given for the same call, so it must come
        // second.
        game.ScriptTeams().Answer("/members/read",
            new { result = "success", member = new { userID = Me, teamId = MyTeam, name = "Pebblewhisk", rank = myRank } });
        var description = text ?? "Slow thinkers, warm tea. We solve a little every day and help each other out.";
        // A given text is used both as the name and as the description.
        return game.ScriptTeam(MyTeam, text ?? teamNames[0], description, names ?? memberNames, myRank);
    }

    /// <summary>Ends when the screen is free again.</summary>
    public static SteppedGame OpenTeams(this SteppedGame game)
    {
        PageManager.ChangeImmediate(SocialSceneHandler.PageName, SocialSceneHandler.Param.BAND);
        // An active panel is not enough: clicks need the screen lock to be gone too.
        game.StepUntil(static () => BandControl.IsActivate && !ScreenMultiLock.IsLock);
        return game;
    }

    /// <summary>Gives the chat these lines, a minute apart, as if they were its log.</summary>
    public static SteppedGame ShowChat(this SteppedGame game, params (ChatType Type, string Sender, string Text)[] lines)
    {
        // The last line is a minute old and earlier ones a minute older each, but the first two
        // are also moved back a day. Of three lines, two are from yesterday. A sender called
        // "Pebblewhisk" gets the player's id; others use their name as id.
        TeamDBController.Instance.OnChatMessageListUpdated([.. lines.Select((line, i) => new ChatMessage
        {
            UId = $"line-{i}", Type = line.Type, Sender = line.Sender, Message = line.Text, TeamId = MyTeam,
            SenderId = line.Sender == "Pebblewhisk" ? Me : line.Sender, HeartSenderIdList = ["a", "b", "c"],
            SendTime = Clock.UtcNow.AddMinutes(i - lines.Length).AddDays(i < 2 ? -1 : 0),
        })]);
        game.Pass(0.3f);
        return game;
    }

    /// <summary>
    /// The property names of the anonymous objects go into the JSON as written, so spellings such
    /// as _id and userID matter.
    /// </summary>
    public static void Answer(this SteppedGame game, string call, object answer) =>
        game.Web.Answer(call, JsonSerializer.Serialize(answer));

    /// <summary>
    /// Only the length of members varies, its entries are null. It runs from 3 to 49, below the
    /// capacity of 50: the first four teams have 3, 20, 37 and 7.
    /// </summary>
    static object ListedTeam(string name, int i) => new
    {
        _id = $"team-{i}", name, members = new string[3 + i * 17 % 47], type = "Open", metaData = new { badgeIndex = $"{i * 9}" },
    };

    /// <summary>
    /// The second member is the player if there is a rank, and otherwise "member-1" as leader.
    /// Scores fall by 31 from 462, so eight members end at 245, and a sixteenth would be below
    /// zero.
    /// </summary>
    static SteppedGame ScriptTeam(
        this SteppedGame game, string id, string name, string description, string[] names, string? myRank)
    {
        game.Answer("/band/teams/read", new
        {
            result = "success", capacity = 50,
            team = new
            {
                _id = id, name, description, type = "Private", requiredLevel = 50, members = names,
                metaData = new { badgeIndex = "0" },
            },
            members = names.Select((member, i) => new
            {
                userID = i == 1 && myRank != null ? Me : $"member-{i}", teamId = id, name = member, score1 = 462 - 31 * i,
                rank = i == 1 ? myRank ?? "Leader" : i is 0 or 3 ? "Co-Leader" : "Member",
            }),
        });
        return game;
    }
}
