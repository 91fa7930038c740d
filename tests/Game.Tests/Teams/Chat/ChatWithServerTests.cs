using Cellora.Account;
using Cellora.Teams;
using static Cellora.Teams.R7NChatServerConnector;

namespace Cellora.Game.Tests;

public sealed class ChatWithServerTests : GameTest
{
    [Fact]
    public void After_a_restart_of_the_server_the_chat_comes_back_with_each_line_once()
    {
        var server = StartServer(keepsData: true);
        LogIn();
        var (other, me) = (server.NewPlayer(), new BareClient(server.Address) { Token = TaloranHelper.AccessToken! });
        var teamId = other.Found();
        me.Join(teamId, "Ann");
        var lines = Follow(teamId);
        Assert.True(Finish(ConnectAsync()));
        Assert.True(Finish(Say("before")));
        WaitInRealTime(() => lines.Contains("before"));

        server.Stop();
        WaitInRealTime(static () => !Connected);
        Assert.False(Finish(Say("into the void")));
        server.Restart();
        using var otherChat = other.OpenChat();
        otherChat.Say(teamId, "meanwhile");
        otherChat.Drain();
        StepUntil(static () => Connected);
        Pass(0.2f);
        Assert.True(Finish(Say("after")));
        WaitInRealTime(() => lines.Contains("after"));

        Assert.Equal(["before", "meanwhile", "after"], lines);

        Task<bool> Say(string text) => SendChatAsync(teamId, TaloranHelper.UserId, "Ann", ChatType.Normal, text);
    }

    /// <summary>Keeps the team's lines as the controller does.</summary>
    static List<string?> Follow(string teamId)
    {
        var lines = new List<string?>();
        Init(new() { MyTeamId = teamId });
        ChatMessageAdded += line => lines.Add(line.Message);
        ChatMessageListUpdated += log =>
        {
            lines.Clear();
            lines.AddRange(log.Select(static line => line.Message));
        };
        SocketStatusChanged += status =>
        {
            if (status == SocketStatusEvent.Connected)
                Task.WhenAll(EnterTeamChatAsync(teamId), RequestAllChatLogAsync(teamId)).Forget();
        };
        return lines;
    }
}
