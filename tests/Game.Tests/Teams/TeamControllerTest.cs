using Cellora.Net;
using Cellora.Teams;

namespace Cellora.Game.Tests;

/// <summary>The controller between the real team server and a scripted chat, with Lea and Max as the other players.</summary>
public abstract class TeamControllerTest : GameTest
{
    int seen;

    protected TeamControllerTest()
    {
        var server = StartServer();
        LogIn();
        (Lea, Max) = (server.NewPlayer(), server.NewPlayer());
        AgreeToTerms();
        BandConfig.Section.Config!.chatUrl = "https://chat.test";
        Teams = this.StartTeams(Band);
        Assert.True(Finish(Teams.ManuallyConnectSocketAsync()));
        Said();
    }

    internal RecordingBand Band { get; } = new() { Level = 20 };

    internal TeamDBController Teams { get; }

    internal BareClient Lea { get; }

    internal BareClient Max { get; }

    protected string Me => Band.MyUserId!;

    /// <summary>The player's other game.</summary>
    internal BareClient AsMe() => new(Addresses.Server) { UserId = Me, Token = Band.AccessToken! };

    internal static ChatMessage Line(string id, ChatType type, string senderId = "lea", string sender = "Lea") =>
        new() { UId = id, Type = type, SenderId = senderId, Sender = sender, HeartSenderIdList = [] };

    internal void Expect(DBErrorCode code, Task<DBResult> operation) => Assert.Equal(code, Finish(operation).error);

    /// <returns>The id of the player's new team.</returns>
    protected string FoundTeam(bool isClosed = false)
    {
        var team = Finish(Teams.CreateMyTeamAsync("Bees", "", 3, 0, isClosed)).data;
        Said();
        Band.Calls.Clear();
        return team.UId!;
    }

    /// <summary>The chat events since the last look, in their order; a line is its code and its text.</summary>
    protected string[] Said()
    {
        Pass(0.2f);
        var events = Chat.Sent[seen..];
        seen = Chat.Sent.Count;
        return [.. events.Select(sent =>
            sent.Name == "chat" ? $"{sent.Data["type"]}/{sent.Data["subType"]}: {sent.Data["message"]}" : sent.Name)];
    }
}
