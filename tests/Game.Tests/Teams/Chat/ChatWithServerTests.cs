using Cellora.Account;
using Cellora.Teams;

namespace Cellora.Game.Tests;

/// <summary>The team controller and the real chat server: what the one sends, the other has to allow.</summary>
public sealed class ChatWithServerTests : GameTest
{
    readonly Band band = new() { Level = 20 };
    readonly TestServer server;
    readonly TeamDBController teams;
    readonly BareClient other;

    public ChatWithServerTests()
    {
        server = StartServer(keepsData: true);
        LogIn();
        other = server.NewPlayer();
        teams = this.StartTeams(band);
        Assert.True(Finish(teams.ManuallyConnectSocketAsync()));
    }

    IEnumerable<string?> Lines => teams.Chats.Select(static line => line.Message);

    [Fact]
    public void After_a_restart_of_the_server_the_chat_comes_back_with_each_line_once()
    {
        var teamId = other.Found();
        Finish(teams.JoinTeamAsync(teamId));
        Say("before");

        server.Stop();
        WaitInRealTime(static () => !R7NChatServerConnector.Connected);
        Assert.Equal(DBErrorCode.TransactionFail, Finish(teams.SendNormalChatMessageAsync("into the void")).error);
        server.Restart();
        using var chat = other.OpenChat();
        chat.Say(teamId, "meanwhile");
        chat.Drain();
        StepUntil(static () => R7NChatServerConnector.Connected);
        Hear("meanwhile");
        Say("after");

        Assert.Equal(["Ann joined the team!", "before", "meanwhile", "after"], Lines);
    }

    [Fact]
    public void An_applicant_is_taken_in_and_later_kicked_out()
    {
        var teamId = other.Found(isPrivate: true);
        using var chat = other.OpenChat();
        chat.Enter(teamId);
        Finish(teams.JoinTeamAsync(teamId));
        Pass(0.2f);
        var me = (string)chat.Next("chat")["userId"]!;

        other.SetRank(teamId, me, "Member");
        chat.Say(teamId, "welcome", "s", "accept", me);
        WaitInRealTime(teams.HasTeam);
        Hear("welcome");

        other.Kick(teamId, me);
        chat.Emit("kick", new { teamId, userId = me });
        WaitInRealTime(() => !teams.HasTeam());
        Assert.Empty(teams.Chats);
    }

    [Fact]
    public void All_lines_of_a_leader_who_accepts_and_leaves_reach_the_log()
    {
        var teamId = Finish(teams.CreateMyTeamAsync("Bees", "", 3, 0, true)).data.UId!;
        Hear("Ann joined the team!");
        other.Join(teamId, "Max");
        Hear("Max wants to join the team!");
        using var chat = other.OpenChat();
        chat.Enter(teamId);

        Finish(teams.AcceptJoinRequestAsync(teams.Chats[^1]));
        Hear("Max joined the team!");
        Finish(teams.LeaveTeamAsync());
        Pass(0.2f);
        while ((string?)chat.Next("chat")["subType"] != "promote") { }

        Assert.Equal(
            [
                "Ann joined the team!", "Max was accepted to the team by Ann!", "Max joined the team!",
                "Ann has left the team!", "Team leader left the team!", "Max became a team leader!",
            ],
            chat.ReadLog(teamId));
    }

    [Fact]
    public void Applicants_whom_two_leaders_accept_at_once_are_greeted_once_each_time_they_come()
    {
        var teamId = Finish(teams.CreateMyTeamAsync("Bees", "", 3, 0, true)).data.UId!;
        Hear("Ann joined the team!");
        other.Join(teamId, "Lea");
        Hear("Lea wants to join the team!");
        Finish(teams.AcceptJoinRequestAsync(teams.Chats[^1]));
        Finish(teams.PromoteMemberAsync(other.UserId));
        using var chat = other.OpenChat();
        chat.Enter(teamId);
        var applicants = new[] { (server.NewPlayer(), "Max"), (server.NewPlayer(), "Tom") };

        for (var i = 0; i < 2; i++)
        {
            foreach (var (player, name) in applicants)
            {
                player.Join(teamId, name);
                Hear($"{name} wants to join the team!");
            }
            foreach (var (player, _) in applicants)
                other.SetRank(teamId, player.UserId, "Member");
            foreach (var (player, name) in applicants)
            {
                chat.Say(teamId, $"{name} was accepted to the team by Lea!", "s", "accept", player.UserId);
                Assert.True(Finish(teams.AcceptJoinRequestAsync(teams.Chats.Find(line => line.UId == player.UserId))).IsSuccess);
                Pass(0.2f);
            }
            foreach (var (player, name) in applicants)
            {
                chat.Say(teamId, $"{name} joined the team!", "s", "join");
                chat.Drain();
                player.Leave(teamId);
            }
        }

        string[] greetings =
        [
            "Max was accepted to the team by Lea!", "Max joined the team!",
            "Tom was accepted to the team by Lea!", "Tom joined the team!",
        ];
        Assert.Equal(
            ["Ann joined the team!", "Lea was accepted to the team by Ann!", "Lea joined the team!", .. greetings, .. greetings],
            chat.ReadLog(teamId));
    }

    /// <summary>A game that was left open may find at its next login that the player has moved to another account.</summary>
    [Theory]
    [InlineData("sign-in")]
    [InlineData("login")]
    public void After_a_change_to_another_account_the_team_and_the_chat_are_that_accounts(string way)
    {
        Finish(teams.CreateMyTeamAsync("Wasps", "", 3, 0, false));
        Hear("Ann joined the team!");
        other.Found("Bees");

        if (way == "sign-in")
            TaloranHelper.Replace(new(other.UserId, other.Password), other.Token);
        else
        {
            TaloranHelper.Info = new(other.UserId, other.Password);
            Finish(TaloranHelper.LogInAnew());
        }
        Assert.Empty(Lines);
        StepUntil(() => teams.TeamData.Name == "Bees");
        Say("as Lea");
        Assert.Equal("Lea", Assert.Single(teams.Chats).Sender);
    }

    void Say(string text)
    {
        Finish(teams.SendNormalChatMessageAsync(text));
        Hear(text);
    }

    void Hear(string text) => WaitInRealTime(() => Lines.Contains(text), text);
}
