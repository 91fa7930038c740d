/*
 * Checks the rules for teams by sending requests to a test server as several players and comparing
 * the answers with the server's database. Expect is the core of it: it takes a dump before and
 * after a request, so that a success must have changed something and a refusal must not have. Add
 * brings a fresh player to a wanted rank by joining, accepting and promoting in that order. Some
 * tests write straight into the database to get names and search texts that a request would not
 * leave there.
 */
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Cellora.Game.Tests;

public sealed class TeamServiceTests : GameTest
{
    /// <summary>
    /// Not an answer of the server: Expect puts it in place of the reason when a request succeeds.
    /// </summary>
    const string Done = "done";
    const string NotAllowed = "not authorized";
    const string Full = "There is a limit on the number of team members.";

    readonly TestServer server;

    public TeamServiceTests() => server = StartServer();

    [Theory]
    [InlineData("leader", Done, Done, Done, Done, Done, Done, NotAllowed)]
    [InlineData("co-leader", Done, Done, Done, Done, NotAllowed, NotAllowed, NotAllowed)]
    [InlineData("member", NotAllowed, NotAllowed, NotAllowed, NotAllowed, NotAllowed, NotAllowed, NotAllowed)]
    [InlineData("applicant", "user not found", NotAllowed, NotAllowed, NotAllowed, NotAllowed, NotAllowed, NotAllowed)]
    [InlineData("other leader", "team id not matched", NotAllowed, NotAllowed, NotAllowed, NotAllowed, NotAllowed, NotAllowed)]
    public void Each_rank_may_do_its_own_work_and_no_more(
        string who, string edit, string accept, string decline, string kick, string promote, string demote, string depose)
    {
        var leader = server.NewPlayer();
        // The team is private so that a player who joins stays an applicant and can serve as a
        // target for accept and decline.
        var teamId = leader.Found(isPrivate: true);
        var actor = who == "leader" ? leader : who == "other leader" ? server.NewPlayer() : Add(leader, teamId, who);
        if (who == "other leader")
            actor.Found("Wasps");

        Expect(edit, () => actor.Post("/band/teams/update", new { teamId, type = "Private", requiredLevel = 1 }));
        Try(accept, "applicant", target => actor.SetRank(teamId, target, "Member"));
        Try(decline, "applicant", target => actor.RefuseJoin(teamId, target));
        Try(kick, "member", target => actor.Kick(teamId, target));
        Try(promote, "member", target => actor.SetRank(teamId, target, "Co-Leader"));
        // Lowering a co-leader and kicking one need the same right, so both are held against one
        // outcome.
        Try(demote, "co-leader", target => actor.SetRank(teamId, target, "Member"));
        Try(demote, "co-leader", target => actor.Kick(teamId, target));
        Expect(depose, () => actor.SetRank(teamId, leader.UserId, "Member"));
        Expect(depose, () => actor.Kick(teamId, leader.UserId));

        void Try(string outcome, string targetRank, Func<string, BareAnswer> act)
        {
            // A fresh target for each attempt, added before Expect takes its first dump; inside
            // it, the joining itself would count as a change.
            var target = Add(leader, teamId, targetRank).UserId;
            Expect(outcome, () => act(target));
        }
    }

    [Fact]
    public void Nobody_acts_in_another_players_name()
    {
        var (leader, forger) = (server.NewPlayer(), server.NewPlayer());
        var teamId = leader.Found();
        forger.Join(teamId);
        // From here the client names the leader but is still signed in as itself.
        forger.UserId = leader.UserId;

        // The rank is that of the player who is signed in; by the id in the client it would be
        // Leader.
        Assert.Equal("Member", forger.ReadRank());
        Expect(NotAllowed, () => forger.Leave(teamId));
        Expect("invalid input", () => Score(forger, teamId, 0));
        Assert.Equal(401, new BareClient(server.Address) { UserId = leader.UserId }.ReadTeam(teamId).Status);
    }

    [Fact]
    public void A_team_turns_away_who_is_too_weak_was_kicked_or_has_a_team()
    {
        var (leader, player) = (server.NewPlayer(), server.NewPlayer());
        var teamId = leader.Found(requiredLevel: 10);

        Expect("team not found", () => player.Join("none"));
        Expect("user level smaller than the required level", () => player.Join(teamId, score: 9));
        Expect(Done, () => player.Join(teamId, score: 10));
        Expect("already a registered member.", () => player.Join(teamId));
        Assert.Throws<InvalidOperationException>(() => player.Found());
        Expect("user not found.", () => leader.Kick(teamId, "somebody"));
        Expect(Done, () => leader.Kick(teamId, player.UserId));
        Expect("user not found.", () => player.Leave(teamId));
        Expect("user is included in the blacklist.", () => player.Join(teamId));
        // A reader who is on the list sees their own id in it; the leader, who isn't, gets an
        // empty one even though the player is banned.
        Assert.Equal($"[\"{player.UserId}\"]", TeamOf(player, teamId)["blacklist"]!.ToJsonString());
        Assert.Equal("[]", TeamOf(leader, teamId)["blacklist"]!.ToJsonString());
    }

    [Fact]
    public void Of_many_who_come_at_once_only_fifty_get_in()
    {
        var (leader, applicant) = (server.NewPlayer(), server.NewPlayer());
        var teamId = leader.Found(isPrivate: true);
        // Applies while the team is private and still waits after it opens, so this player takes
        // none of the fifty places.
        applicant.Join(teamId);
        leader.Post("/band/teams/update", new { teamId, type = "Open", requiredLevel = 0 });

        var answers = Enumerable.Range(0, 55).AsParallel().WithDegreeOfParallelism(3)
            .Select(_ => server.NewPlayer().Join(teamId)).ToList();

        // The leader has one of the fifty places, so 49 of the 55 get in and 6 are refused.
        Assert.Equal((49, 6), (answers.Count(answer => answer.IsSuccess), answers.Count(answer => answer["reason"] == Full)));
        Expect(Full, () => leader.SetRank(teamId, applicant.UserId, "Member"));
    }

    [Fact]
    public void An_applicant_waits_for_several_teams_until_one_accepts()
    {
        var (first, second, player) = (server.NewPlayer(), server.NewPlayer(), server.NewPlayer());
        string[] teams = [first.Found(isPrivate: true), second.Found(isPrivate: true)];
        // Applying to the second team twice succeeds both times but leaves one entry, as the
        // comparison with teams shows.
        Assert.All([teams[0], teams[1], teams[1]], teamId => Assert.True(player.Join(teamId).IsSuccess));

        var record = player.Post("/band/teams/members/read", new { }).Json["member"]!;
        Assert.Equal("Awaiting", (string?)record["rank"]);
        Assert.Equal(teams, record["waitingTeams"].Deserialize<string[]>());
        Assert.Single(first.ReadTeam(teams[0]).Json["members"]!.AsArray());

        Expect("not a member of the team.", () => first.SetRank(teams[0], player.UserId, "Co-Leader"));
        Expect(Done, () => first.SetRank(teams[0], player.UserId, "Member"));
        // Being accepted by one team ends the other application, so the second leader can neither
        // accept nor refuse it.
        Expect("already a registered member.", () => second.SetRank(teams[1], player.UserId, "Member"));
        Expect("not awaiting user", () => second.RefuseJoin(teams[1], player.UserId));
    }

    [Fact]
    public void A_leader_who_goes_has_a_successor_and_the_last_member_takes_the_team_along()
    {
        var (leader, weak, strong, deputy) = (server.NewPlayer(), server.NewPlayer(), server.NewPlayer(), server.NewPlayer());
        var teamId = leader.Found();
        weak.Join(teamId, "Weak", score: 1);
        strong.Join(teamId, "Strong", score: 99);
        deputy.Join(teamId, "Deputy", score: 5);
        leader.SetRank(teamId, deputy.UserId, "Co-Leader");

        // Rank goes before score: the co-leader with 5 follows, not the member with 99.
        Assert.Equal("Deputy", leader.Leave(teamId)["newLeaderName"]);
        // Deleting a leader's account hands the team on as well; with no co-leader left, the
        // higher score decides, 99 against 1.
        Assert.True(deputy.Post("/account/DeleteId").IsSuccess);

        Assert.Equal("Leader", strong.ReadRank());
        Assert.DoesNotContain(deputy.UserId, server.Dump());
        Assert.Equal((100, 2), ((int)TeamOf(weak, teamId)["score"]!, (int)TeamOf(weak, teamId)["memberCount"]!));
        Assert.Null(weak.Leave(teamId)["newLeaderName"]);
        Assert.True(strong.Leave(teamId).IsSuccess);
        Assert.DoesNotContain(teamId, server.Dump());
    }

    [Fact]
    public void The_score_follows_the_members_and_stays_readable_when_it_is_huge()
    {
        var (leader, player) = (server.NewPlayer(), server.NewPlayer());
        var teamId = leader.Found(score: 10);
        player.Join(teamId, score: 5);

        // The sum, int.MaxValue + 10, no longer fits an int, so it is answered as int.MaxValue.
        Score(player, teamId, int.MaxValue);
        Assert.Equal(int.MaxValue, (int)TeamOf(leader, teamId)["score"]!);
        Score(player, teamId, 7);
        // 10 + 7: the true sum comes back. Had the capped number been carried on by differences, 7
        // would be left.
        Assert.Equal(17, (int)TeamOf(leader, teamId)["score"]!);
    }

    [Fact]
    public void A_search_takes_its_text_as_letters_and_puts_the_own_country_first()
    {
        var abroad = server.NewPlayer().Found("Äpfel 100%", score: 99, country: "DE");
        var near = server.NewPlayer().Found("Rote äpfel", score: 1);

        Assert.Equal([near, abroad], Search(""));
        Assert.Equal([near, abroad], Search("ÄPF"));
        // % is a wildcard in SQL's LIKE, but here it finds just the team that has it in its name.
        Assert.Equal([abroad], Search("%"));
        Assert.Equal([abroad], Search(abroad));
        Assert.Empty(Search("' OR 1=1 --"));
        // A search of bare accents finds nothing; it must not shrink to the empty search, which
        // lists both teams.
        Assert.Empty(Search("´´´"));

        IEnumerable<string> Search(string search) =>
            server.NewPlayer().Post("/band/teams/list", new { country = "KR", search }).Json["teams"]!.AsArray()
                .Select(team => (string)team!["_id"]!);
    }

    [Theory]
    [InlineData("İzmir", "izmir", "IZMIR", "ızmır")]
    [InlineData("Straße", "STRASSE", "STRAẞE")]
    [InlineData("Crème brûlée", "CREME BRULEE", "cre\u0300me")]
    [InlineData("Ｂｅｅｓ", "bees")]
    [InlineData("Οδός", "ΟΔΟΣ")]
    [InlineData("Łódź Øst Đức Ærø", "lodz ost duc aero")]
    [InlineData("أحمد", "احمد")]
    [InlineData("김치", "김치")]
    [InlineData("\uFFFE é", "\uFFFE É")] // a code that is no letter
    public void A_team_is_found_as_players_type_its_name_also_in_an_older_servers_file(string name, params string[] typed)
    {
        // A server of its own, kept in a folder, so that the teams outlast the restart; it hides
        // the field of the same name.
        using var server = new TestServer(Time, Path.Combine(Device.DataFolder, "server"));
        var player = server.NewPlayer();
        player.Found(name);
        // Leaves plain upper-case text as the search name, and CREME BRULEE is no part of CRÈME
        // BRÛLÉE. The restarted server therefore has to work the column out anew.
        server.Ask(database => database.Execute("UPDATE teams SET search_name = $1", name.ToUpperInvariant()));
        server.Restart();
        server.NewPlayer().Found(typed[0]);
        server.NewPlayer().Found("Ants");

        foreach (var search in typed.Append(name))
        {
            var found = player.Post("/band/teams/list", new { search }).Json["teams"]!.AsArray();
            // A name that equals the search letter for letter comes first: STRASSE lists STRASSE
            // before Straße, while STRAẞE lists Straße first. Ants must not appear.
            Assert.Equal(
                search == typed[0] ? [typed[0], name] : [name, typed[0]], found.Select(static team => (string)team!["name"]!));
        }
    }

    /// <summary>
    /// The values are raw JSON, so that a field can have the wrong kind, such as the number 7 for a
    /// name, or a size like 3000000000, which is above int.MaxValue.
    /// </summary>
    [Theory]
    [InlineData("name", "\" \"")]
    [InlineData("name", "\"\\u200B\\u3164\\u0301\"")]
    [InlineData("userName", "7")]
    [InlineData("type", "\"Secret\"")]
    [InlineData("score1", "-1")]
    [InlineData("requiredLevel", "3000000000")]
    [InlineData("metaData", """{"badgeIndex":{}}""")]
    [InlineData("metaData", """{"badgeIndex":"\ud800"}""")]
    public void No_team_is_founded_on_what_other_games_could_not_read(string field, string value)
    {
        var player = server.NewPlayer();
        var fields = new Dictionary<string, string>
        {
            ["name"] = "\"Bees\"", ["userName"] = "\"Lea\"", ["type"] = "\"Open\"",
            ["score1"] = "0", ["score2"] = "0", ["requiredLevel"] = "0",
        };

        Expect("Invalid input", () => Create(new(fields) { [field] = value }));
        // The same fields without the broken one are accepted, so the refusal was due to that
        // field alone.
        Expect(Done, () => Create(fields));

        BareAnswer Create(Dictionary<string, string> members) => player.Send(HttpMethod.Post, "/band/teams/create",
            Encoding.UTF8.GetBytes($"{{{string.Join(',', members.Select(pair => $"\"{pair.Key}\":{pair.Value}"))}}}"));
    }

    [Fact]
    public void A_member_whose_name_from_before_nobody_sees_keeps_it_and_their_stars_count()
    {
        const string name = "\u3164\u3164\u3164";
        var (leader, member) = (server.NewPlayer(), server.NewPlayer());
        var teamId = leader.Found(score: 1);
        member.Join(teamId, "Max", score: 1);
        // Such a name is refused as a new one, but the same request goes through below once the
        // database already holds it for this member.
        Expect("invalid input", () => Score(member, teamId, 5, name));

        server.Ask(database => database.Execute("UPDATE team_members SET name = $1 WHERE user_id = $2", name, member.UserId));
        Expect(Done, () => Score(member, teamId, 5, name));
        Assert.Equal(6, (int)TeamOf(leader, teamId)["score"]!);
    }

    static JsonNode TeamOf(BareClient reader, string teamId) => reader.ReadTeam(teamId).Json["team"]!;

    static BareAnswer Score(BareClient player, string teamId, int score1, string userName = "Max") => player.Post(
        "/band/teams/members/updateScore", new { targetUserId = player.UserId, userName, teamId, score1, score2 = 0 });

    /// <summary>
    /// In a private team the join only applies, and the first SetRank accepts. A co-leader needs
    /// both steps, since an applicant can't be promoted directly.
    /// </summary>
    BareClient Add(BareClient leader, string teamId, string rank)
    {
        var player = server.NewPlayer();
        player.Join(teamId);
        if (rank != "applicant")
            leader.SetRank(teamId, player.UserId, "Member");
        if (rank == "co-leader")
            leader.SetRank(teamId, player.UserId, "Co-Leader");
        return player;
    }

    /// <summary>What is done changes the database, and what is refused doesn't.</summary>
    void Expect(string outcome, Func<BareAnswer> act)
    {
        var before = server.Dump();
        var answer = act();
        Assert.Equal(outcome, answer.IsSuccess ? Done : answer["reason"]);
        Assert.Equal(outcome == Done, server.Dump() != before);
    }
}
