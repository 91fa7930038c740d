/*
 * Checks the rankings of players and teams by posting to a test server and reading its lists back.
 * Upload sends a player's score and Names takes the names out of an answer in the server's order,
 * so comparing two lists checks the ranking too. Each test starts a server in the constructor and
 * makes its own players; scores reach the team list both through the board and through the team
 * requests.
 */
using Cellora.Server;

namespace Cellora.Game.Tests;

public sealed class BoardServiceTests : GameTest
{
    readonly TestServer server;

    public BoardServiceTests() => server = StartServer();

    [Fact]
    public void The_best_hundred_are_listed_of_the_world_and_of_a_country()
    {
        var asker = server.NewPlayer();
        // Scores run from 0 to 101, so the best hundred are P101 down to P2. P0, P50 and P100 are
        // from KR, and P0 is in the local list although it misses the global one.
        for (var i = 0; i < 102; i++)
            Upload(server.NewPlayer(), $"P{i}", i, i % 50 == 0 ? "KR" : "FR");
        var answer = asker.Post("/board/players/list", new { country = "KR" });
        Assert.Equal(Enumerable.Range(2, 100).Reverse().Select(static i => $"P{i}"), Names(answer, "global"));
        Assert.Equal(["P100", "P50", "P0"], Names(answer, "local"));
    }

    [Fact]
    public void A_score_is_the_callers_own_and_never_falls()
    {
        var (ann, forger) = (server.NewPlayer(), server.NewPlayer());
        Upload(ann, "Ann", 30);
        // The clock moves between the uploads because equal scores are ranked by time: Ann had 30
        // first, and sending 30 or 10 again must not put her behind Late.
        Time.Advance(1);
        Upload(server.NewPlayer(), "Late", 30);
        Time.Advance(1);
        Upload(ann, "Ann", 30);
        Upload(ann, "Ann", 10);
        Assert.Equal(["Ann", "Late"], Names(forger.Post("/board/players/list", new { }), "global"));
        var metaData = new { teamInfo = new { teamId = "stolen" } };
        // The request names Ann and a team, but the score goes to the caller as Fox and the team
        // is dropped.
        forger.Post("/board/players/update", new { userId = ann.UserId, name = "Fox", score1 = 20, score2 = 0, metaData });

        // The caller is listed among the friends without being asked for, and an unknown id adds
        // no entry.
        var answer = forger.Post("/board/players/friends", new { userIds = new[] { ann.UserId, "nobody" } });
        Assert.Equal(["Ann", "Fox"], Names(answer, "friends"));
        Assert.DoesNotContain("stolen", answer.Text);
        Assert.Equal(400, Upload(ann, "Ann", -1).Status);
        forger.Token = "guessed";
        Assert.Equal(401, forger.Post("/board/players/list", new { }).Status);
    }

    [Fact]
    public void A_made_up_name_does_not_replace_another()
    {
        var ann = server.NewPlayer();
        // The real name replaces the first made-up one, and the second made-up one comes too late
        // to replace it.
        foreach (var name in new[] { "User000042", "Ann", "User941756" })
            Upload(ann, name, 30);

        Assert.Equal(["Ann"], Names(ann.Post("/board/players/list", new { }), "global"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_leaves_an_account_is_off_the_list_unless_a_sync_code_leads_there(bool hasCode)
    {
        var (ann, max) = (server.NewPlayer(), server.NewPlayer());
        Upload(ann, "Ann", 30);
        Upload(max, "Max", 20);
        if (hasCode)
            ann.Post(
                "/social/LinkSocialId", new { socialType = "GOOGLE", socialId = Secrets.Hash("code"), socialToken = "code" });

        // It is the caller who goes, not the player named in userId: Max stays on the list in both
        // cases.
        Assert.True(ann.Post("/board/players/leave", new { userId = max.UserId }).IsSuccess);
        Assert.Equal(hasCode ? ["Ann", "Max"] : ["Max"], Names(max.Post("/board/players/list", new { }), "global"));
    }

    [Fact]
    public void Teams_are_ranked_by_their_members_who_go_by_their_team_names()
    {
        var (lea, max) = (server.NewPlayer(), server.NewPlayer());
        Upload(max, "User000042", 15);
        server.NewPlayer().Found("Wasps", score: 20, country: "FR");
        // Bees come to 10 + 15 = 25 and pass Wasps with 20.
        max.Join(lea.Found("Bees", score: 10), "Max", score: 15);

        var teams = lea.Post("/board/teams/list", new { country = "FR" });
        Assert.Equal(["Bees", "Wasps"], Names(teams, "global"));
        Assert.Equal(["Wasps"], Names(teams, "local"));
        // Only Max has uploaded to the player list, so he is its first entry, under the name he
        // joined the team with.
        var player = lea.Post("/board/players/list", new { }).Json["global"]![0]!;
        Assert.Equal("Max of Bees", $"{player["name"]} of {player["metaData"]!["teamInfo"]!["teamName"]}");
    }

    [Fact]
    public void A_new_best_counts_at_once_for_the_players_own_team_and_only_once()
    {
        var (lea, max) = (server.NewPlayer(), server.NewPlayer());
        var (bees, wasps) = (max.Found("Bees", score: 5), lea.Found("Wasps", score: 10, isPrivate: true));
        // Max's 9 replaces his 5. Neither a lower score nor the same 9 sent by way of the team
        // changes the sum.
        Expect(bees: 9, () => Upload(max, "Max", 9));
        Expect(bees: 9, () => Upload(max, "Max", 7));
        Expect(bees: 9, () => TellTeam(9));
        Expect(bees: 4, () => TellTeam(4)); // they have gone back to an older copy
        // The team's copy may fall to 4, but 9 is no new best, so uploading it again does not lift
        // the team.
        Expect(bees: 4, () => Upload(max, "Max", 9));

        // Bees lose their only member and vanish from the list.
        max.Leave(bees);
        max.Join(wasps, score: 9);
        // Max has only asked to join the private Wasps, so his 20 does not count for them yet.
        // Once he is a member they have 10 + 20 = 30, not 10 + 9.
        Expect(bees: null, () => Upload(max, "Max", 20));
        Expect(bees: null, () => lea.SetRank(wasps, max.UserId, "Member"), wasps: 30);

        void TellTeam(int score1) => max.Post("/band/teams/members/updateScore",
            new { targetUserId = max.UserId, userName = "Max", teamId = bees, score1, score2 = 0 });

        // Runs act first and then reads the team list; null for bees means that the team is not
        // listed.
        void Expect(int? bees, Action act, int wasps = 10)
        {
            act();
            var scores = lea.Post("/board/teams/list", new { }).Json["global"]!.AsArray()
                .ToDictionary(static team => $"{team!["name"]}", static team => (int)team!["score"]!);
            Assert.Equal((bees, wasps), (scores.TryGetValue("Bees", out var score) ? score : null, scores["Wasps"]));
        }
    }

    static BareAnswer Upload(BareClient player, string name, int score1, string country = "KR") =>
        player.Post("/board/players/update", new { name, score1, score2 = 0, country });

    static IEnumerable<string> Names(BareAnswer answer, string list) =>
        answer.Json[list]!.AsArray().Select(static entry => $"{entry!["name"]}");
}
