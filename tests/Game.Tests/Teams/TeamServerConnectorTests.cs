/*
 * Checks how calls of the team connector become web requests and how answers become results. Each
 * test scripts an answer for a path, runs the static connector method through Finish, and compares
 * the error code, the data or the body that was sent. The constructor must log in and set the
 * address first, since a call without an address fails before anything is sent.
 */
using Cellora.Account;
using Cellora.Teams;
using static Cellora.Teams.R7NTeamServerConnector;

namespace Cellora.Game.Tests;

public sealed class TeamServerConnectorTests : GameTest
{
    /// <summary>
    /// Serves both as the server's reason and as text typed by a player; it is const because
    /// attribute arguments must be constants.
    /// </summary>
    const string Expired = "Invalid authentication credentials";

    readonly Band band = new() { MyTeamId = "t1", Level = 12, Crown = 3 };

    public TeamServerConnectorTests()
    {
        PretendLogin();
        // The configuration is static and one test empties it; xUnit builds a new instance for
        // each case, so it is set again here.
        BandConfig.Section.Config = new() { bandUrl = "https://teams.example" };
    }

    [Fact]
    public void A_request_carries_the_token_but_the_log_does_not()
    {
        var lines = new List<string>();
        R7NLogger.OnSendRemoteLog += line => lines.Add(line.Message);
        // A reason that comes with a success is ignored: the result below is None.
        Web.Answer("/teams/update", """{"result":"success","reason":"anything"}""");

        var result = Finish(UpdateTeamAsync(band.AccessToken, new(band, null, true, 5, band.GetTeamMetaData("2"))));

        Assert.Equal(DBErrorCode.None, result.error);
        // The whole text is compared, so the order of the fields counts, and so does the
        // description being written as null rather than left out. The flag true becomes "Private".
        Assert.Equal(
            $$$"""{"teamId":"t1","description":null,"type":"Private","requiredLevel":5,"accessToken":"{{{band.AccessToken}}}","""
            + """
              "metaData":{"badgeIndex":"2"}}
              """,
            ScriptedWeb.BodyOf(Web.Sent[0]));
        // Proves that the request was logged at all; with an empty log the check for the token
        // would pass for nothing.
        Assert.Contains(lines, line => line.Contains("request: {\"teamId\""));
        Assert.DoesNotContain(lines, line => line.Contains(band.AccessToken!));
    }

    /// <summary>
    /// Reasons are matched with their case, so "invalid input" falls to UnknownError. A null
    /// capacity, a status of 500 despite "success", cut-off JSON, a bare null and an empty body end
    /// there too. In each case Teams is an empty list and not null, so callers can count it.
    /// </summary>
    [Theory]
    [InlineData("""{"result":"failure","reason":"Invalid input"}""", 200, DBErrorCode.InvalidInput)]
    [InlineData("""{"result":"failure","reason":"invalid input"}""", 200, DBErrorCode.UnknownError)]
    [InlineData("""{"result":"success","capacity":null}""", 200, DBErrorCode.UnknownError)]
    [InlineData("""{"result":"success"}""", 500, DBErrorCode.UnknownError)]
    [InlineData("""{"result":"succ""", 200, DBErrorCode.UnknownError)]
    [InlineData("null", 200, DBErrorCode.UnknownError)]
    [InlineData("", 200, DBErrorCode.UnknownError)]
    internal void A_failed_list_is_an_empty_one(string answer, int status, DBErrorCode code)
    {
        Web.Answer("/teams/list", answer, status);
        var result = List();
        Assert.Equal((code, 0), (result.error, result.data.Teams.Count));
    }

    /// <summary>
    /// The same words end the session as the reason of a 401, but not as a team's description in a
    /// successful answer.
    /// </summary>
    [Theory]
    [InlineData($$"""{"result":"failure","reason":"{{Expired}}"}""", 401, false)]
    [InlineData($$"""{"result":"success","teams":[{"description":"{{Expired}}","members":[]}]}""", 200, true)]
    public void Only_the_server_can_end_the_session_and_no_player_by_typing_its_words(string answer, int status, bool goesOn)
    {
        Web.Answer("/teams/list", answer, status);
        // Tuple parts are evaluated from left to right, so the request is done before IsReady is
        // read.
        Assert.Equal((goesOn, goesOn), (List().IsSuccess, TaloranHelper.IsReady));
    }

    [Fact]
    public void A_damaged_entry_spoils_no_list()
    {
        // The null entry and the one without members are dropped, which leaves a, b and c. The
        // limit of 2 applies after that and cuts c; applied before, it would leave nothing.
        Web.Answer("/teams/list", """
            {"result":"success","capacity":30,"teams":[null,{"_id":"broken"},
             {"_id":"a","type":"Private","members":["x","y"],"memberCount":7,"metaData":{"badgeIndex":"0"}},
             {"_id":"b","members":[],"metaData":{"badgeIndex":"star"}},{"_id":"c","members":[]}]}
            """);

        // The member count of a is 2, from the list of members and not from memberCount 7. Entry b
        // has no type and so is not closed, and its unreadable badge "star" becomes 1, while a
        // readable "0" stays 0. The capacity of 30 goes to each team.
        Assert.Equal(
            [("a", true, 0, 2, 30), ("b", false, 1, 0, 30)],
            List(maxCount: 2).data.Teams.Select(team =>
                (team.UId, team.IsClosed, team.BadgeIndex, team.CurrentMemberCount, team.MaxMemberCount)));
    }

    [Fact]
    public void Of_two_members_with_one_id_the_later_counts_and_a_success_without_a_team_is_none()
    {
        // Both entries have the id x; the second replaces the first instead of failing on a
        // duplicate key. Level comes from score1, and helpCount is a number sent as text.
        Web.Answer("/teams/read", """
            {"result":"success","team":{"_id":"a","members":["x"]},"members":[{"userID":"x","rank":"Member"},
             {"userID":"x","rank":"Co-Leader","score1":8,"metaData":{"helpCount":"4"}}]}
            """);
        var member = Finish(GetTeamInfoAsync(band.AccessToken, new("a"))).data.Members!["x"];
        Assert.Equal((MemberRank.CoLeader, 8, 4), (member.Rank, member.Level, member.HelpCount));

        Web.Answer("/teams/read", """{"result":"success"}""");
        Assert.Equal(DBErrorCode.UnknownError, Finish(GetTeamInfoAsync(band.AccessToken, new("a"))).error);
    }

    /// <summary>
    /// A missing name gives an empty string, a name sent as null gives null, so callers can tell
    /// the two apart. Without a "result" the call fails and the name in the answer is dropped.
    /// </summary>
    [Theory]
    [InlineData("""{"result":"success"}""", DBErrorCode.None, "")]
    [InlineData("""{"result":"success","newLeaderName":null}""", DBErrorCode.None, null)]
    [InlineData("""{"result":"success","newLeaderName":"Max"}""", DBErrorCode.None, "Max")]
    [InlineData("""{"newLeaderName":"Max"}""", DBErrorCode.UnknownError, null)]
    internal void Leaving_tells_who_leads_now(string answer, DBErrorCode code, string? successor)
    {
        Web.Answer("/teams/members/delete", answer);
        var result = Finish(DeleteTeamMemberAsync(band.AccessToken, new(band, kicked: false)));
        Assert.Equal((code, successor), (result.error, result.data.newLeaderName));
    }

    [Fact]
    public void The_two_calls_that_spell_their_ids_with_capitals_are_sent_and_understood()
    {
        Web.Answer("/teams/changeLeader", """{"result":"failure","reason":"not authorized"}""");
        Web.Answer("/teams/getTeamByUId", """{"result":"success","capacity":30,"team":{"_id":"t1","members":[]}}""");

        Assert.Equal(DBErrorCode.NoAuthority, Finish(ChangeLeaderAsync(band.AccessToken, new("t1", "u1"))).error);
        // The size is 50 although the answer says 30, so this call does not take it from capacity.
        Assert.Equal(50, Finish(GetTeamByUIdAsync(band.AccessToken, new("t1"))).data.MaxMemberCount);
        Assert.Equal(["""{"TeamUId":"t1","UserUId":"u1"}""", """{"TeamUId":"t1"}"""], Web.Sent.Select(ScriptedWeb.BodyOf));
    }

    [Fact]
    public void Without_an_address_a_call_fails_at_once_and_quietly()
    {
        BandConfig.Section.Config = new();
        // Looks at the task without running any frame: it must be complete as soon as the method
        // returns.
        Assert.True(GetTeamListAsync(band.AccessToken, new("KR", ""), 10).IsCompleted);
        Assert.Equal(DBErrorCode.UnknownError, List().error);
        Assert.Empty(Web.Sent);
        Assert.Empty(Warnings);
    }

    DBResult<TeamList> List(int maxCount = 100) => Finish(GetTeamListAsync(band.AccessToken, new("KR", ""), maxCount));
}
