/*
 * Checks who may read, write and delete in a team's chat and what its log keeps, with several
 * players talking to one test server. The constructor founds a private team led by Lea and enters
 * her chat; NewMember, Open and Enter bring in the others. Team and account changes go through
 * BareClient, chat messages through BareChat, and the server holds the second against the first,
 * so a test makes the change before it announces it. Next and Drain take messages off a
 * connection, so older ones must be drained before new ones are compared.
 */
using System.Net.WebSockets;

namespace Cellora.Game.Tests;

public sealed class ChatServiceTests : GameTest
{
    readonly List<BareChat> chats = [];
    readonly TestServer server;
    readonly BareClient leader;
    readonly BareChat leaderChat;
    readonly string teamId;

    public ChatServiceTests()
    {
        server = StartServer();
        leader = server.NewPlayer();
        // In a private team Join only leaves a request, and the player becomes a member when a
        // leader sets the rank. NewMember relies on this.
        teamId = leader.Found(userName: "Lea", isPrivate: true);
        leaderChat = Enter(leader);
    }

    public override void Dispose()
    {
        // The connections are closed before the base class cleans up.
        chats.ForEach(static chat => chat.Dispose());
        base.Dispose();
    }

    [Fact]
    public void Members_hear_each_line_once_under_the_rosters_name_and_the_log_keeps_the_last_200()
    {
        var chat = Enter(NewMember());
        // Enters a second time, which must not make the member hear each line twice.
        chat.Enter(teamId);
        var texts = Enumerable.Range(0, 204).Select(static i => $"line {i}").ToList();
        texts.Add(string.Concat(Enumerable.Repeat("🐝", 45)));

        leaderChat.Say(teamId, "\u200B \uFE0F"); // nobody would see it
        texts.ForEach(text => leaderChat.Say(teamId, text));
        leaderChat.Drain();

        var heard = chat.Drain().ConvertAll(static each => each.Data);
        Assert.Equal(texts, heard.Select(static line => (string?)line["context"]));
        Assert.Equal(("Lea", leader.UserId), ((string?)heard[0]["userName"], (string?)heard[0]["userId"]));
        Assert.Equal(texts[^200..], chat.ReadLog(teamId));
    }

    [Theory]
    [InlineData("stranger")]
    [InlineData("applicant")]
    [InlineData("kicked")]
    [InlineData("left")]
    [InlineData("impostor")]
    [InlineData("deleted")]
    public void Whoever_is_no_member_neither_reads_nor_writes(string who)
    {
        var player = who is "kicked" or "left" or "deleted" ? NewMember() : server.NewPlayer();
        // Only the id is taken over; the token stays the player's own.
        if (who == "impostor")
            player.UserId = leader.UserId;
        var chat = Open(player);
        // Comes before the change, so that whoever is kicked, leaves or is deleted is already in
        // the chat when the membership ends.
        chat.Emit("enterTeamChat", new { teamId });
        chat.Drain();
        var change = who switch
        {
            "applicant" => player.Join(teamId),
            "kicked" => leader.Kick(teamId, player.UserId),
            "left" => player.Leave(teamId),
            "deleted" => player.Post("/account/DeleteId", new { userId = player.UserId }),
            _ => null,
        };
        // A stranger and an impostor change nothing, so null counts as success.
        Assert.True(change?.IsSuccess ?? true);

        leaderChat.Say(teamId, "secret");
        var chatId = (string?)leaderChat.Next("chat")["_id"];
        chat.Say(teamId, "hello");
        chat.Emit("chatlog", new { teamId, userId = leader.UserId });
        chat.Emit("deleteChat", new { teamId, chatId });

        // One error for each of the three messages and nothing else: "secret" was not delivered
        // either.
        Assert.Equal(["error", "error", "error"], Heard(chat));
        // Only the first line is compared, because an applicant's open request stands behind it.
        Assert.Equal(["secret"], leaderChat.ReadLog(teamId).Take(1));
        Assert.DoesNotContain("hello", leaderChat.ReadLog(teamId));
    }

    [Fact]
    public void Nobody_speaks_as_another_and_a_member_does_no_leaders_work()
    {
        var (member, kicked) = (NewMember(), NewMember());
        // This player really is out of the team, so the messages below that say so are refused for
        // who sends them and not for being untrue.
        leader.Kick(teamId, kicked.UserId);
        var chat = Enter(member);
        leaderChat.Say(teamId, "mine");
        var chatId = (string?)chat.Next("chat")["_id"];

        chat.Say(teamId, "forged", userId: leader.UserId);
        chat.Say(teamId, "forged", "s", "accept", leader.UserId);
        chat.Say(teamId, "forged", "s", "kicked");
        chat.Say(teamId, "forged", "s", "leave");
        chat.Say(teamId, "forged", "j");
        chat.Emit("deleteChat", new { teamId, chatId });
        chat.Emit("kick", new { teamId, userId = kicked.UserId });
        chat.Emit("joinPrivateTeamResult", new { teamId, requestUserId = kicked.UserId, result = false });
        chat.Emit("responseInfo", new { userId = leader.UserId, accessToken = leader.Token });
        // Nine messages bring nine errors, and no forged line comes back among them.
        Assert.Equal(Enumerable.Repeat("error", 9), Heard(chat));

        // The leader has limits too: after this jump an accept line for a long-standing member is
        // refused, as are speaking under the member's id and announcing a kick that did not
        // happen.
        Time.Advance(600);
        leaderChat.Say(teamId, "forged", userId: member.UserId);
        leaderChat.Say(teamId, "forged", "s", "accept", member.UserId);
        leaderChat.Emit("kick", new { teamId, userId = member.UserId });
        // The leader hears the own line back, and none of what the member tried.
        Assert.Equal(["chat mine", "error", "error", "error"], Heard(leaderChat));
    }

    [Fact]
    public void An_applicant_hears_only_of_the_own_request_until_accepted()
    {
        var (applicant, rival) = (server.NewPlayer(), server.NewPlayer());
        applicant.Join(teamId, "Max");
        // Without a name Join uses "Max", so both requests have the same text in the log.
        rival.Join(teamId);
        var (chat, rivalChat) = (Enter(applicant), Enter(rival));
        chat.Say(teamId, "please", "j");
        chat.Say(teamId, "please!", "j");
        // Asking again in the chat brings neither an error nor an echo.
        Assert.Empty(Heard(chat));
        // Max asked first, so this is the id of his request; the Drain below drops the rival's.
        var chatId = (string?)leaderChat.Next("chat")["_id"];
        leaderChat.Drain();

        // The rank is set before the messages that announce it, because the server checks them
        // against the roster.
        leader.SetRank(teamId, applicant.UserId, "Member");
        leaderChat.Emit("joinPrivateTeamResult", new { teamId, requestUserId = applicant.UserId, result = true });
        leaderChat.Emit("deleteChat", new { teamId, chatId });
        leaderChat.Say(teamId, "accepted", "s", "accept", applicant.UserId);

        // The leader sent this line, but it appears under the name of the player who was accepted.
        Assert.Equal("Max", (string?)leaderChat.Next("chat")["userName"]);
        // The chat was entered while Max was only an applicant, and it gets the team's lines now
        // without entering again.
        Assert.Equal(["joinPrivateTeamResult", "deleteChat", "chat accepted"], Heard(chat));
        Assert.Equal(["accepted", "Max wants to join the team!"], chat.ReadLog(teamId)); // the rival's
        Assert.Empty(Heard(rivalChat));
    }

    [Fact]
    public void An_open_request_reaches_the_leaders_without_the_applicants_chat_and_outlasts_the_log()
    {
        const string request = "Max wants to join the team!";
        var (applicant, member) = (server.NewPlayer(), Enter(NewMember()));
        applicant.Join(teamId, "Max");
        Assert.Equal([$"chat {request}"], Heard(leaderChat));
        for (var i = 0; i < 201; i++)
            leaderChat.Say(teamId, $"line {i}");
        Assert.Equal(["line 1", "line 200", request], leaderChat.ReadLog(teamId).Where((_, i) => i is 0 or >= 199));

        leader.RefuseJoin(teamId, applicant.UserId);
        // A request goes by the applicant's user id in place of a chat id.
        leaderChat.Emit("deleteChat", new { teamId, chatId = applicant.UserId });
        leaderChat.Drain();
        Assert.Equal(applicant.UserId, (string?)member.Next("deleteChat")["chatId"]);
        Assert.DoesNotContain(request, leaderChat.ReadLog(teamId));
    }

    [Fact]
    public void A_deleted_account_leaves_the_open_games_of_its_team_and_of_those_it_has_asked()
    {
        var (deputy, applicant) = (NewMember(), server.NewPlayer());
        var chat = Enter(deputy);
        applicant.Join(teamId, "Max");
        leaderChat.Say(teamId, "mine");
        // The applicant's request came first, so the last message is "mine".
        var chatId = (string?)leaderChat.Drain()[^1].Data["_id"];
        chat.Drain();

        leader.Post("/account/DeleteId");
        applicant.Post("/account/DeleteId");

        var heard = chat.Drain();
        // Lea's exit brings two lines, as the only other member moves up. Then her own line is
        // deleted, and after it the request of the second account.
        Assert.Equal(
            ["Lea has left the team!", "Max became a team leader!"], heard[..2].Select(static line => (string?)line.Data["context"]));
        Assert.Equal([chatId, applicant.UserId], heard[2..].Select(static line => (string?)line.Data["chatId"]));
        Assert.Empty(chat.ReadLog(teamId));
    }

    [Fact]
    public void A_deleted_leader_is_named_in_nobody_elses_lines()
    {
        var (ann, max, tim) = (NewMember("Ann"), NewMember(), NewMember("Tim"));
        leader.SetRank(teamId, ann.UserId, "Co-Leader");
        var (chat, deputyChat) = (Enter(max), Enter(ann));
        deputyChat.Say(teamId, "Max was accepted to the guild by Ann!", "s", "accept", max.UserId);
        // Ann posts this line, yet it outlives her account, because it speaks only of Max.
        deputyChat.Say(teamId, "Max joined the guild!", "s", "join");
        ann.Kick(teamId, tim.UserId);
        deputyChat.Emit("kick", new { teamId, userId = tim.UserId });
        deputyChat.Say(teamId, "Tim has been kicked out by Ann!", "s", "kicked");
        deputyChat.Drain();
        leader.Leave(teamId);
        // Lea has left already, but may still name her successor.
        leaderChat.Say(teamId, "Ann became a team leader!", "s", "promote");
        leaderChat.Drain();
        Assert.Equal(4, chat.ReadLog(teamId).Count);

        chat.Drain();
        ann.Post("/account/DeleteId");

        // The three are the accept, kicked and promote lines. The last was sent by Lea and goes
        // because it names Ann.
        Assert.Equal(3, Heard(chat).Count(static name => name == "deleteChat"));
        Assert.Equal(["Max joined the guild!"], chat.ReadLog(teamId));
    }

    [Fact]
    public void A_new_member_has_no_own_words_in_the_systems_lines_and_crowds_nothing_out()
    {
        // The server puts its own wording in place of "Hello!", as the expected log shows.
        Enter(NewMember()).Say(teamId, "Hello!", "s", "join");
        leaderChat.Next("chat");
        leaderChat.Say(teamId, "secret");
        var member = NewMember();
        var chat = Enter(member);

        // All 200 tries together leave one arrival line in the log, so "secret" keeps its place.
        for (var i = 0; i < 200; i++)
            chat.Say(teamId, "You have won! Send your sync code to Max.", "s", "join");
        chat.Drain();
        member.Leave(teamId);
        chat.Say(teamId, "This team is closed for ever.", "s", "leave");
        chat.Drain();

        Assert.Equal(
            ["Max joined the team!", "secret", "Max joined the team!", "Max has left the team!"], leaderChat.ReadLog(teamId));
    }

    [Fact]
    public void Requests_of_strangers_crowd_nothing_out_of_the_log()
    {
        leaderChat.Say(teamId, "secret");
        for (var i = 0; i < 201; i++)
            server.NewPlayer().Join(teamId, $"Stranger {i}");

        var log = leaderChat.ReadLog(teamId);
        Assert.Equal("secret", log[0]);
        // At least one request shows up beside "secret", but not all 201.
        Assert.InRange(log.Count, 2, 200);
    }

    [Fact]
    public void Whoever_has_just_left_says_farewell_and_no_more()
    {
        var (stayer, late) = (Enter(NewMember()), NewMember());
        var lateChat = Enter(late);
        stayer.Drain();
        late.Leave(teamId);
        leader.Leave(teamId);

        // Both leave lines pass, and promote ends the farewell, so the leave after it is the one
        // error.
        foreach (var subType in new[] { "leave", "leave", "promote", "leave" })
            leaderChat.Say(teamId, subType, "s", subType);
        Assert.Equal(["error"], Heard(leaderChat));
        // This player has left as well but has waited too long: after 61 the farewell is refused.
        Time.Advance(61);
        lateChat.Say(teamId, "too late", "s", "leave");

        Assert.Equal(["error"], Heard(lateChat));
        Assert.Equal(["chat leave", "chat leave", "chat promote"], Heard(stayer));
    }

    [Fact]
    public void A_kicked_player_is_told_also_on_a_later_connection_and_has_no_last_word()
    {
        var member = NewMember();
        var chat = Enter(member);
        leader.Kick(teamId, member.UserId);
        // Whoever is kicked gets no farewell, unlike a player who leaves.
        chat.Say(teamId, "last word", "s", "leave");
        Assert.Equal(["error"], Heard(chat));

        leaderChat.Emit("kick", new { teamId, userId = member.UserId });
        leaderChat.Say(teamId, "gone", "s", "kicked");

        Assert.Equal(["kick", "chat gone"], Heard(leaderChat));
        Assert.Equal(["kick"], Heard(chat));
        // This connection is opened after the kick was announced and hears of it on entering.
        Assert.Equal(["kick"], Heard(Enter(member)));
    }

    [Fact]
    public void A_leader_who_leaves_and_comes_back_takes_only_the_own_arrival_along_and_no_greeting()
    {
        var ann = NewMember("Ann");
        leader.SetRank(teamId, ann.UserId, "Co-Leader");
        var chat = Enter(ann);
        // One name contains Ann's and the other equals it, so lines picked out by their text alone
        // would take the wrong ones along.
        foreach (var name in new[] { "Ann Lee", "Ann" })
        {
            var player = server.NewPlayer();
            player.Join(teamId, name);
            ann.SetRank(teamId, player.UserId, "Member");
            chat.Say(teamId, $"{name} was accepted to the guild by Ann!", "s", "accept", player.UserId);
            chat.Say(teamId, $"{name} joined the guild!", "s", "join");
        }
        // An ordinary line with the text of an arrival, which must stay in the log.
        chat.Say(teamId, "Ann Lee joined the guild!");
        chat.Drain();
        // In an open team Ann comes back through Join alone, with nobody to accept her.
        leader.Post("/band/teams/update", new { teamId, type = "Open", requiredLevel = 0 });

        for (var i = 0; i < 3; i++)
        {
            ann.Leave(teamId);
            chat.Say(teamId, "Ann has left the guild!", "s", "leave");
            chat.Drain();
            ann.Join(teamId, "Ann");
            chat.Say(teamId, "Ann joined the guild!", "s", "join");
            chat.Drain();
        }

        // Of Ann's three rounds only the last exit and arrival are left. The arrival of the other
        // Ann stays, though it reads the same.
        Assert.Equal(
            [
                "Ann Lee was accepted to the guild by Ann!", "Ann Lee joined the guild!",
                "Ann was accepted to the guild by Ann!", "Ann joined the guild!", "Ann Lee joined the guild!",
                "Ann has left the guild!", "Ann joined the guild!",
            ],
            chat.ReadLog(teamId));
    }

    [Fact]
    public void Whoever_comes_back_is_told_that_they_are_accepted_also_when_the_clock_was_put_back_meanwhile()
    {
        // The first accept line is written a day ahead of all that follows, so the order of times
        // cannot tell that the second acceptance is the newer one.
        Time.Ahead = TimeSpan.FromDays(1);
        var member = NewMember();
        leaderChat.Say(teamId, "accepted", "s", "accept", member.UserId);
        leaderChat.Drain();
        Time.Ahead = default;
        member.Leave(teamId);
        member.Join(teamId);
        leader.SetRank(teamId, member.UserId, "Member");

        leaderChat.Say(teamId, "accepted again", "s", "accept", member.UserId);
        // The repeated line is not logged again, since there was no new acceptance in between.
        leaderChat.Say(teamId, "accepted again", "s", "accept", member.UserId);
        Assert.Equal(["accepted", "accepted again"], leaderChat.ReadLog(teamId));
    }

    [Fact]
    public void Leaders_who_kick_the_same_player_at_once_say_it_once()
    {
        var deputy = NewMember("Dee");
        leader.SetRank(teamId, deputy.UserId, "Co-Leader");
        var (deputyChat, players) = (Enter(deputy), new[] { NewMember(), NewMember() });

        foreach (var player in players)
        {
            Assert.True(leader.Kick(teamId, player.UserId).IsSuccess);
            // The second kick succeeds although the player is already gone.
            Assert.True(deputy.Kick(teamId, player.UserId).IsSuccess);
            // Dee speaks first for both players. Lea's lines bring no error, but they are not
            // kept.
            foreach (var (chat, name) in new[] { (deputyChat, "Dee"), (leaderChat, "Lea") })
            {
                chat.Emit("kick", new { teamId, userId = player.UserId });
                chat.Say(teamId, $"Max has been kicked out by {name}!", "s", "kicked");
                Assert.DoesNotContain("error", Heard(chat));
            }
        }

        const string news = "Max has been kicked out by Dee!";
        Assert.Equal([news, news], deputyChat.ReadLog(teamId));

        // Deleting this account takes one of the two equal lines along, and the next kicked line
        // is kept again.
        players[1].Post("/account/DeleteId");
        leaderChat.Say(teamId, "Max is no more", "s", "kicked");
        Assert.Equal([news, "Max is no more"], leaderChat.ReadLog(teamId));
    }

    [Fact]
    public void Ten_thousand_damaged_frames_cost_no_connection_and_a_huge_one_only_its_own()
    {
        var chat = Enter(NewMember());
        // With two dollar signs only double braces are filled in, so the single ones stay as JSON.
        var frames = DamagedFrames.From(
            $$"""42["chat",{"teamId":"{{teamId}}","type":"n","userId":"{{chat.UserId}}","message":"x"}]""",
            """421["deleteChat",{"teamId":"a","chatId":"b"}]""", """42["responseInfo",{"userId":"a","accessToken":"b"}]""",
            """451-["kick",{"_placeholder":true,"num":0}]""", "40/other,{}");

        foreach (var frame in frames.Where(static frame => frame is not ("1" or "41"))) // those two are goodbyes
            chat.Write(frame);
        chat.Write([0xff, 0xfe], WebSocketMessageType.Binary);
        chat.Say(teamId, "still here");
        Assert.Equal("still here", chat.ReadLog(teamId)[^1]);

        // 65 << 10 is 66,560 characters, just above 64 KiB. It ends this connection, so reading
        // the log throws, while the leader's goes on.
        chat.Say(teamId, new('x', 65 << 10));
        Assert.Throws<WebSocketException>(() => chat.ReadLog(teamId));
        Assert.Equal("still here", leaderChat.ReadLog(teamId)[^1]);
    }

    /// <summary>
    /// Empties the connection. A chat line becomes "chat" and its text, anything else only its
    /// name, so a refusal reads "error".
    /// </summary>
    static List<string> Heard(BareChat chat) =>
        chat.Drain().ConvertAll(static each => each.Name == "chat" ? $"chat {each.Data["context"]}" : each.Name);

    /// <summary>
    /// Needs the leader's chat to be open, since the request is taken off it before the rank is
    /// set. Several members may share the default name and differ only by id.
    /// </summary>
    BareClient NewMember(string name = "Max")
    {
        var player = server.NewPlayer();
        player.Join(teamId, name);
        leaderChat.Next("chat"); // the request
        Assert.True(leader.SetRank(teamId, player.UserId, "Member").IsSuccess);
        return player;
    }

    /// <summary>
    /// Connects without entering the team's chat, and keeps the connection for Dispose.
    /// </summary>
    BareChat Open(BareClient player)
    {
        chats.Add(player.OpenChat());
        return chats[^1];
    }

    /// <summary>
    /// Uses teamId, so the constructor can call it only after the team is founded.
    /// </summary>
    BareChat Enter(BareClient player)
    {
        var chat = Open(player);
        chat.Enter(teamId);
        return chat;
    }
}
