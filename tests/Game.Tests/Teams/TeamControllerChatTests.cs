/*
 * Tests what the team controller makes of the chat: its log after a broken connection, lines that
 * got lost, bans, requested lives and gifts. The constructor founds a team, so every test starts
 * as its leader in a connected room. Chat.Emit plays what the server sends, and Chat.On hooks an
 * answer to what the game sends. Said returns the events since its last call, so a call whose
 * result is dropped only clears what came before. Wire builds lines as they travel, while the
 * inherited Line builds finished messages that are handed straight to the controller.
 */
using Cellora.Account;
using Cellora.Consent;
using Cellora.Teams;

namespace Cellora.Game.Tests;

public sealed class TeamControllerChatTests : TeamControllerTest
{
    readonly string teamId;

    public TeamControllerChatTests() => teamId = FoundTeam();

    IEnumerable<string?> Lines => Teams.Chats.Select(line => line.UId);

    [Fact]
    public void After_a_broken_connection_the_chat_comes_back_with_no_line_doubled()
    {
        var shown = new List<int>();
        TeamDBController.OnMyChatValueChanged.AddListener(chats => shown.Add(chats.Count));
        Chat.Emit("chatlog", new[] { Wire("1") });
        Chat.Emit("chat", Wire("2"));
        Said();

        Chat.On("chatlog", _ =>
        {
            Chat.Emit("chatlog", new[] { Wire("1"), Wire("2"), Wire("3") });
            Chat.Emit("chat", Wire("3"));
            Chat.Emit("deleteChat", new { chatId = "1" });
            Chat.Emit("chat", Wire("4"));
        });
        Chat.Drop();
        Pass(2);

        Assert.Equal(["responseInfo", "enterTeamChat", "chatlog"], Said());
        Assert.Equal(["2", "3", "4"], Lines);
        Assert.Equal([2, 3], shown);
    }

    [Theory]
    [InlineData(true, true, false)]
    [InlineData(false, true, false)]
    [InlineData(false, false, true)]
    public void A_typed_line_is_lost_if_the_log_after_a_broken_connection_lacks_it(bool isRepeated, bool isInLog, bool isLost)
    {
        Chat.Emit("chatlog", new[] { Wire("1", sender: Me), Wire("heart", "h") });
        Expect(DBErrorCode.None, Teams.SendNormalChatMessageAsync("Hi"));
        if (isRepeated)
            Chat.Emit("chat", Wire("2", sender: Me));
        Step();
        // The first line goes out on the new connection just before the log arrives. It is missing
        // from that log, yet it was not lost with the old connection.
        Chat.On("chatlog", async _ =>
        {
            await Teams.SendNormalChatMessageAsync("typed before the log is there");
            Chat.Emit("raiseHeartCount", new { requestUserId = "lea", senderUserId = "max" });
            object[] log = [Wire("1", sender: Me), Wire("3", sender: Me, text: "typed in between")];
            Chat.Emit("chatlog", isInLog ? [.. log, Wire("2", sender: Me)] : log);
        });
        Chat.Drop();
        Step();
        Teams.SendNormalChatMessageAsync("typed in between").Forget();
        Pass(2);

        // Taking the lost line also forgets it, so the second call is false in every case.
        Assert.Equal((isLost, false), (Teams.TakeLostLine(), Teams.TakeLostLine()));
    }

    /// <summary>
    /// The second row passes through a pending request before the membership; the new room must
    /// still be entered only once.
    /// </summary>
    [Theory]
    [InlineData("Member")]
    [InlineData("Awaiting", "Member")]
    public void A_player_who_changed_teams_on_another_device_gets_the_new_log_and_keeps_no_old_line(params string[] ranks)
    {
        Chat.Emit("chatlog", new[] { Wire("1") });
        Said();
        Expect(DBErrorCode.None, Teams.SendNormalChatMessageAsync("Hi"));
        Said();
        var other = Lea.Found();

        foreach (var rank in ranks)
        {
            Web.Answer("/teams/members/read", Json.Write(new { result = "success", member = new { teamId = other, rank } }));
            Assert.True(Finish(Teams.UpdateMyInfoAsync()));
        }

        Assert.Equal(["enterTeamChat", "chatlog"], Said());
        Assert.Equal((other, MemberRank.Member, 0), (Teams.TeamData.UId, Teams.MyData.Rank, Teams.Chats.Count));
        Chat.Emit("chatlog", new[] { Wire("2") });
        Pass(0.2f);
        // The typed line is missing from this log too, but it belonged to the former team, so it
        // is not reported as lost.
        Assert.False(Teams.TakeLostLine());
    }

    [Fact]
    public void A_controller_that_was_cleared_starts_again_and_hears_each_event_once()
    {
        Chat.Emit("chatlog", new[] { Wire("1") });
        Said();
        Teams.Clear();
        Assert.Equal((false, false, 0), (Chat.IsOpen, Teams.HasTeam(), Teams.Chats.Count));

        this.StartTeams(Band);
        // The controller is initialised once more on purpose. Handlers registered twice would show
        // below as doubled answers or lives.
        Teams.Initialize(Band);
        Finish(Teams.ManuallyConnectSocketAsync());
        Assert.Equal(["responseInfo", "enterTeamChat", "chatlog"], Said());

        Chat.Emit("heartReceive", new { userName = "Lea" });
        Chat.Emit("heartMessage", new[] { new { senderName = "Max" } });
        // Of the two events only the stored messages are acknowledged, while both bring a life.
        Assert.Equal(["heartMessageReceive"], Said());
        Assert.Equal(["life from Lea", "life from Max"], Band.Calls);
    }

    [Fact]
    public void A_ban_stops_typed_lines_and_a_child_neither_types_nor_reads_them()
    {
        Expect(DBErrorCode.None, Teams.SendNormalChatMessageAsync("Hello"));
        TaloranHelper.BanInfos = [new(BanRestriction.TeamChat, null, null)];
        Expect(DBErrorCode.ChatBannedUser, Teams.SendNormalChatMessageAsync("Banned"));
        Controllers.Publish(AgeCheckResult.Fallback() with { Restrictions = Restrictions.Chat });
        Expect(DBErrorCode.AgeRestricted, Teams.SendNormalChatMessageAsync("Young"));
        // Neither the ban nor the age holds back a system line, since the player did not type it.
        Expect(DBErrorCode.None, Teams.SendChatMessageAsync(teamId, Me, "Ann", ChatType.System, "News"));

        Chat.Emit("chatlog", new[] { Wire("1"), Wire("2", "s") });
        Chat.Emit("chat", Wire("3"));
        Chat.Emit("chat", Wire("4", "j"));

        Assert.Equal(["n/: Hello", "s/: News"], Said());
        Assert.Equal(["2", "4"], Lines);
    }

    [Fact]
    public void What_does_not_go_out_is_no_success_and_costs_no_earlier_request()
    {
        // An earlier request for a life stands in the chat. A new one normally replaces it, which
        // must not happen if the new one never goes out.
        Teams.OnChatMessageAdded(Line("1", ChatType.HeartRequest, Me));
        Chat.Manner = ChatManner.Refusing;
        Chat.Drop();
        Step();

        Assert.All(
            [
                Teams.SendNormalChatMessageAsync("Hello"), Teams.RequestHeartAsync(), Teams.SendHeartAsync(Teams.Chats[0]),
                Teams.SendGiftRequestAsync("spring", "premium"), Teams.ReceiveGiftRequestAsync("1", "gift"),
            ],
            operation => Expect(DBErrorCode.TransactionFail, operation));
        // Nothing was sent, so the band may not hear of a request either.
        Assert.Empty(Band.Calls);

        Chat.Manner = ChatManner.Welcoming;
        StepUntil(() => Teams.IsSocketConnected);
        Assert.DoesNotContain("deleteChat", Said());
        Expect(DBErrorCode.None, Teams.RequestHeartAsync());
        // The new request goes out first and the old one is deleted after it, so a failure between
        // them leaves one standing.
        Assert.Equal(["requestHeart", "deleteChat"], Said());
        Assert.Equal(["asked"], Band.Calls);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_given_life_counts_once_however_late_the_server_confirms_it(bool isLate)
    {
        Web.Answer("/updateMetaData", """{"result":"success"}""");
        Teams.OnChatMessageAdded(Line("1", ChatType.HeartRequest));
        if (!isLate)
            Chat.On("sendHeart", _ => Raise(Me));

        Expect(DBErrorCode.None, Teams.SendHeartAsync(Teams.Chats[0]));
        // The life counts as soon as it is sent, before the server has said anything.
        Assert.Equal([Me], Teams.Chats[0].HeartSenderIdList!);
        // In the late case the server's confirmation names the player again; the list must not
        // hold that helper twice.
        foreach (var helper in isLate ? [Me, "a", "b", "c"] : new[] { "a", "b", "c" })
            Raise(helper);

        Assert.Equal(isLate ? ["sendHeart", "enterTeamChat"] : ["sendHeart"], Said());
        Assert.Equal([Me, "a", "b", "c"], Teams.Chats[0].HeartSenderIdList!);
        Assert.Contains("\"helpCount\":\"1\"", ScriptedWeb.BodyOf(Web.SentTo("/updateMetaData").Single()));
        // The fifth helper completes the request: with the player, a, b and c there are four, and
        // d makes the line disappear.
        Raise("d");
        Step();
        Assert.Empty(Lines);

        void Raise(string senderUserId) => Chat.Emit("raiseHeartCount", new { requestUserId = "lea", senderUserId });
    }

    [Fact]
    public void A_gift_is_collected_in_the_players_name_and_only_once()
    {
        var answers = new List<(bool, string?)>();
        TeamDBController.OnReceiveGiftRequestedAction.AddListener((success, chatId, _) => answers.Add((success, chatId)));
        Teams.OnChatMessageAdded(Line("1", ChatType.Gift) with { CanReceiveReward = true });
        // The server grants the gift only if the request carries the player's own id; any other id
        // would show as a failure in the answers.
        Chat.On("receiveGift", asked => Chat.Emit("receiveGift", new { success = $"{asked["userId"]}" == Me, chatId = "1" }));

        Expect(DBErrorCode.None, Teams.ReceiveGiftRequestAsync("1", "gift"));
        Said();

        Assert.Equal([(true, "1")], answers);
        Assert.False(Teams.Chats[0].CanReceiveReward);
    }

    object Wire(string id, string type = "n", string sender = "lea", string text = "Hi") =>
        new { _id = id, teamId, type, userId = sender, userName = "Lea", context = text };
}
