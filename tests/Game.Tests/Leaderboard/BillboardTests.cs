/*
 * Tests the traffic with the ranking service against scripted answers: which scores are sent, what
 * waits after a failure, when the cached lists go stale and how replies are read. Upload and Read
 * drive most tests; the first sends scores through LeaderboardDataHelper, the second fetches the
 * local list of players through BillboardHelper. Both rely on the login and the list of two
 * players that the constructor prepares. The bodies and the number of the requests in Web then
 * show whether something was sent, held back or repeated.
 */
using System.Text.Json.Nodes;
using Cellora.Account;
using Cellora.Leaderboard;

namespace Cellora.Game.Tests;

public sealed class BillboardTests : GameTest
{
    const string Update = "/board/players/update";
    const string List = "/board/players/list";

    static string PlayersFile => Path.Combine(Device.DataFolder, "r7nplatform/caches/billboard_players.es3");

    /// <summary>
    /// Runs before each test case, as xUnit makes a new instance for it. The player's own row has
    /// an empty name, which the lists must replace.
    /// </summary>
    public BillboardTests()
    {
        StartSetups();
        PretendLogin();
        this.AnswerPlayers([RankingSamples.Player("a", "Ann", 9), RankingSamples.Player(RankingSamples.Me, "", 99)]);
    }

    [Fact]
    public void Only_a_higher_score_is_sent_and_it_makes_the_lists_stale()
    {
        Web.Answer(Update, "{}");
        // A read leaves the lists fresh, so the stale mark checked below comes from the upload.
        Read();
        // Of the three scores just the first goes out: the second equals the best that was sent
        // and the third is below it.
        Upload(120, 120, 119);
        var body = ScriptedWeb.BodyOf(Assert.Single(Web.SentTo(Update)));
        Assert.Matches(
            """^{"userId":"player-1","name":"User\d{6}","score1":120,"score2":0,"country":".*","metaData":null}$""", body);
        Assert.True(BillboardHelper.IsWillUpdatePlayersCache);
        Assert.False(LeaderboardDataHelper.HasOfflineRecord || PreferenceUtil.GetBool("BILLBOARD_FIRST_UPLOAD", true));
    }

    [Fact]
    public void A_score_goes_out_under_the_chosen_name_before_the_teams_have_started()
    {
        // The name is taken from the preferences, since no team data has arrived that could bring
        // it.
        Preferences.Set(Teams.Band.UserNameKey, "Ann");
        Web.Answer(Update, "{}");
        Upload(1);
        Assert.Contains("\"name\":\"Ann\"", ScriptedWeb.BodyOf(Web.SentTo(Update).Single()));
    }

    /// <summary>
    /// Three ways to fail: a refusal with status 200, a server error and a reply that is not valid
    /// JSON. None of them may mark the score as sent.
    /// </summary>
    [Theory]
    [InlineData("""{"result":"failure","reason":"no"}""", 200)]
    [InlineData("", 500)]
    [InlineData("{", 200)]
    public void A_score_that_was_not_taken_is_sent_again(string answer, int status)
    {
        Web.Answer(Update, answer, status);
        Upload(120);
        Assert.True(LeaderboardDataHelper.HasOfflineRecord);
        Web.Answer(Update, "{}");
        // The first of these is sent although it is no higher than the one that failed; the second
        // finds it settled. That makes two requests with the failed one.
        Upload(120, 120);
        Assert.Equal(2, Web.SentTo(Update).Count());
        Assert.False(LeaderboardDataHelper.HasOfflineRecord);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_sign_in_the_best_of_the_account_before_neither_counts_nor_goes_out(bool wasWaiting)
    {
        // Either the 120 was accepted, or it still waits when the account changes. In both cases
        // the new account must send its 12, though it is lower, and must not send the 120.
        Web.Answer(Update, wasWaiting ? """{"result":"failure"}""" : "{}");
        Upload(120);
        Web.Answer(Update, "{}");
        TaloranHelper.Replace(new("player-2", "password"), "token-2");
        Finish(LeaderboardDataHelper.UploadOfflinePlayData());
        Upload(12);
        Assert.Equal([("player-1", 120), ("player-2", 12)], Web.SentTo(Update).Select(ScriptedWeb.BodyOf)
            .Select(static body => JsonNode.Parse(body)!).Select(static sent => ((string)sent["userId"]!, (int)sent["score1"]!)));
    }

    [Fact]
    public void A_score_that_waits_for_the_login_does_not_go_to_the_account_that_it_brings()
    {
        // Holds the score back until the login has finished. The account changes in between, so
        // the score belongs to nobody who is signed in when the wait ends.
        TaloranHelper.IsInitFinished = false;
        Upload(120);
        TaloranHelper.Replace(new("player-2", "password"), "token-2");
        TaloranHelper.IsInitFinished = true;
        Pass(0.1f);
        Assert.Empty(Web.SentTo(Update));
    }

    [Theory]
    [InlineData(3, false, new[] { "Ann: 3", "Ann: 3" })] // the first one gets no answer
    [InlineData(3, true, new[] { "Ann: 3" })]
    [InlineData(0, false, new string[0])]
    public void A_new_name_goes_to_the_ranking_without_a_new_star(int stars, bool hasNewAccount, string[] sent)
    {
        Web.Answer(Update, "{}");
        if (stars > 0)
            Upload(stars);
        // Leaves the upload of the stars out of the comparison; what follows is caused by the new
        // name.
        var before = Web.SentTo(Update).Count();
        Web.Refuse(Update);
        Preferences.Set(Teams.Band.UserNameKey, "Ann");
        Teams.TeamDBController.OnMyDataValueChanged.InvokeImmediately(new() { Name = "Ann" }, default);
        Pass(0.1f);

        Web.Answer(Update, "{}");
        if (hasNewAccount)
            TaloranHelper.Replace(new("player-2", "password"), "token-2");
        // With 3 stars and the same account, the refused request and the first call here each send
        // "Ann: 3", and the second call finds nothing left to send. After a change of account only
        // the refused one remains.
        for (var i = 0; i < 2; i++)
            Finish(LeaderboardDataHelper.UploadOfflinePlayData());
        Assert.Equal(sent, Web.SentTo(Update).Skip(before).Select(ScriptedWeb.BodyOf)
            .Select(static body => JsonNode.Parse(body)!).Select(static body => $"{body["name"]}: {body["score1"]}"));
    }

    /// <summary>
    /// With 2 stars cleared and 1 known to the service, one request is due. With 2 known, or with
    /// no star at all, the start sends nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(2, 2, 0)]
    [InlineData(2, 1, 1)]
    public void The_next_start_sends_a_star_that_the_game_was_closed_upon(int stars, int known, int sent)
    {
        Web.Answer(Update, "{}");
        if (known > 0)
            Upload(known);
        var before = Web.SentTo(Update).Count();
        // Sets the records directly, as if the game had closed before it could upload them.
        foreach (var level in DataContainer.Data.packages[0].levels[..stars])
            level.record.isClear = true;

        Finish(Platform.InitAsync()); // the login of this start waits for it
        Pass(0.2f);
        Assert.Equal(sent, Web.SentTo(Update).Count() - before);
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(1, true)]
    public void The_answer_to_an_old_score_settles_neither_a_newer_one_nor_that_of_another_account(int next, bool hasNewAccount)
    {
        // The first request stays open while a second score is uploaded, either a higher one or
        // the same one for another account. Its late success must leave the second one waiting.
        Web.KeepSilent(Update);
        Upload(1);
        if (hasNewAccount)
            TaloranHelper.Replace(new("player-2", "password"), "token-2");
        Upload(next);
        Web.SentTo(Update).First().Finish(ScriptedWeb.Reply("{}"));
        Pass(0.1f);
        Assert.True(LeaderboardDataHelper.HasOfflineRecord);
    }

    [Fact]
    public void Lists_are_shared_kept_for_an_hour_and_outlast_a_failure()
    {
        // Started without waiting, so both the global and the local list are wanted while one
        // request is under way. A single request must serve them both.
        var first = BillboardHelper.GetGlobalPlayerItemDataCollection();
        var list = Read()!;
        Assert.True(Finish(first)!.HasData);
        // The list is not sorted by score here: Ann with 9 stands before the player with 99.
        Assert.Equal([("Ann", 1), ("AnonymousPlayer", 2)], list.Select(static item => (item.Name, item.Rank)));
        Assert.Equal(99, list.MyItemData!.Score1);
        Time.Advance(59 * 60);
        Read();
        Assert.Single(Web.SentTo(List));

        // The clock now stands at 61 minutes, past the hour. The refused request is made, but the
        // two old rows stay.
        Time.Advance(2 * 60);
        Web.Refuse(List);
        Assert.Equal(2, Read()!.Count());
        Assert.Equal(2, Web.SentTo(List).Count());
    }

    /// <summary>
    /// The first case repeats the values that the list was read with; the others change one value
    /// each: name, team, member count or badge.
    /// </summary>
    [Theory]
    [InlineData("Ann", "bees", 3, 7, false)]
    [InlineData("Lea", "bees", 3, 7, true)]
    [InlineData("Ann", "wasps", 3, 7, true)]
    [InlineData("Ann", "bees", 4, 7, true)]
    [InlineData("Ann", "bees", 3, 8, true)]
    public void What_they_show_of_the_player_makes_the_lists_stale(
        string name, string teamId, int members, int badge, bool isStale)
    {
        var myData = Teams.TeamDBController.OnMyDataValueChanged;
        // Sent before the read, so that the list is fetched with these values and the next call is
        // compared with them.
        myData.InvokeImmediately(new() { Name = "Ann" }, new() { UId = "bees", CurrentMemberCount = 3, BadgeIndex = 7 });
        Read();
        myData.InvokeImmediately(
            new() { Name = name }, new() { UId = teamId, CurrentMemberCount = members, BadgeIndex = badge });
        Assert.Equal(isStale, BillboardHelper.IsWillUpdatePlayersCache);
        Pass(1);
        Assert.Single(Web.SentTo(List)); // a count may change often: only the next look asks
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void During_maintenance_a_new_run_shows_the_saved_list_unless_it_is_damaged(bool isDamaged)
    {
        Read();
        // Gives the list time to be saved before its file is read.
        Pass(0.1f);
        var file = File.ReadAllBytes(PlayersFile);
        // Flips the lowest bit of the last byte, or leaves the byte as it is. One changed bit is
        // enough for the list to be rejected and its file deleted.
        file[^1] ^= isDamaged ? (byte)1 : (byte)0;
        File.WriteAllBytes(PlayersFile, file);

        // Drops the lists held in memory, so that the rows can come from the saved file alone.
        BillboardHelper.Initialize();
        Web.Answer(List, "", 503);
        Assert.Equal(isDamaged ? 0 : 2, Read()!.Count());
        Assert.Equal(!isDamaged, File.Exists(PlayersFile));
    }

    /// <summary>
    /// The same words appear as a player's name in a good reply and as the reason of a 401. The
    /// first must not sign the player out.
    /// </summary>
    [Theory]
    [InlineData("""{"result":"success","local":[{"name":"Invalid authentication credentials"}]}""", 200, false)]
    [InlineData("""{"reason":"Invalid authentication credentials"}""", 401, true)]
    public void Only_the_service_can_end_the_session(string answer, int status, bool isExpired)
    {
        Web.Answer(List, answer, status);
        Read();
        Assert.Equal(isExpired, TaloranHelper.CurrentState == LoginState.SessionExpired);
    }

    /// <summary>
    /// Numbers, digits in a string and fractions are accepted, and 2.5 becomes 2. Players and teams
    /// differ when there is no usable badge: a missing one gives -1 for a player and 0 for a team.
    /// </summary>
    [Theory]
    [InlineData("""{"badgeIndex":7}""", 7, 7)]
    [InlineData("""{"badgeIndex":"12"}""", 12, 12)]
    [InlineData("""{"badgeIndex":2.5}""", 2, 2)]
    [InlineData("""{"badgeIndex":"gold"}""", -1, R7NConstants.Fail)]
    [InlineData("{}", -1, 0)]
    [InlineData("null", -1, R7NConstants.Fail)]
    public void A_badge_is_read_in_whatever_form_it_comes(string metaData, int ofPlayer, int ofTeam)
    {
        // The tested value sits two levels deep, within the team of the player's metadata. The
        // numeric team id must come out as the text "42".
        Web.Answer(List, """{"local":[{"metaData":{"teamInfo":{"teamId":42,"metaData":""" + metaData + "}}}]}");
        Web.Answer("/teams/list", """{"local":[{"metaData":""" + metaData + "}]}");
        var player = Read()!.Single();
        Assert.Equal(("42", ofPlayer, false), (player.TeamId, player.TeamBadgeIndex, player.IsMine));
        Assert.Equal(ofTeam, Finish(BillboardHelper.GetLocalTeamItemDataCollection())!.Single().TeamBadgeIndex);
    }

    [Fact]
    public void A_season_is_read_with_its_defaults_and_a_refusal_is_no_answer()
    {
        Web.Answer("/season/getOngoingSeason", """{"season":{"seasonNumber":4,"endTime":"2031-05-06T07:08:09Z"}}""");
        Web.Answer("/season/update", """{"result":"failure"}""");
        var season = Finish(BillboardHelper.GetSeasonOngoing())!.season!;
        // The reply has no createdAt, which then falls on the current day.
        Assert.Equal((4, 2031, Clock.Now.Date), (season.seasonNumber, season.endTime.Year, season.createdAt.Date));
        Assert.Null(Finish(BillboardHelper.UpdateSeason("s4", "KR", "Ann", 5, null)));
        Assert.Equal(
            ["{}", """{"seasonId":"s4","country":"KR","name":"Ann","score":5,"metaData":null}"""],
            Web.SentTo("/season/").Select(ScriptedWeb.BodyOf));
    }

    [Fact]
    public void The_calls_without_a_screen_keep_to_the_protocol()
    {
        // One reply serves the three calls that read an answer, and each takes its own part of it.
        Web.Answer("/board/", """{"globalRank":3,"player":{"score":5},"topPlayers":[{"seasonNumber":4}]}""");
        Assert.Equal(4, Finish(BillboardHelper.GetSeasonTopPlayer(10))!.topPlayers!.Single().seasonNumber);
        Assert.Equal(3, Finish(BillboardHelper.GetSeasonLeaderBoard("s4", "KR"))!.globalRank);
        Assert.Equal(5, Finish(BillboardHelper.RegisterSeason("s4", "KR", "Ann", null))!.player!.score);
        Finish(BillboardBackend.PlayersUpdateMetaData("token", new(["a"], new() { ["hat"] = 1 })));
        Finish(BillboardBackend.TeamsUpdate("token", new("t", "Bees", 9, 2, "KR", null)));

        Sent("/season/getTopPlayer", """{"count":10}""");
        Sent("/season/getLeaderBoard", """{"seasonId":"s4","country":"KR"}""");
        Sent("/season/register", """{"seasonId":"s4","country":"KR","name":"Ann","metaData":null}""");
        Sent("/players/updateMetaData", """{"userIds":["a"],"metaData":{"hat":1}}""");
        Sent("/teams/update", """{"teamId":"t","name":"Bees","score":9,"memberCount":2,"country":"KR","metaData":null}""");

        // Single also demands that the path was asked once. The bodies are compared as text, so
        // the order of the fields and a written null count too.
        void Sent(string path, string body) => Assert.Equal(body, ScriptedWeb.BodyOf(Web.SentTo(path).Single()));
    }

    BillboardItemDataCollection<BillboardPlayerItemData>? Read() => Finish(BillboardHelper.GetLocalPlayerItemDataCollection());

    void Upload(params int[] scores)
    {
        foreach (var score in scores)
        {
            // The pause lets a request be sent and answered before the next score comes; without
            // it the scores would overlap.
            LeaderboardDataHelper.UploadPlayerData(score, 0);
            Pass(0.2f);
        }
    }
}
