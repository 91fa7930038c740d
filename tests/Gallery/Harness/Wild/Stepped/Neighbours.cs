/*
 * Lets other clients act on the test server, with a number that picks the deed. The constructor
 * founds the two teams and keeps each leader's client under the id of his team. Act looks the
 * player's current team up there: in one of these two its leader deals with him, and in any other
 * team a new stranger turns up.
 */
using Cellora.Teams;

namespace Cellora.Gallery;

/// <summary>The other players on the server: they lead an open and a private team, talk, and knock at the player's own.</summary>
sealed class Neighbours
{
    readonly TestServer server;
    readonly Dictionary<string, BareClient> leaders = [];

    public Neighbours(TestServer server)
    {
        this.server = server;
        foreach (var (name, isPrivate) in new[] { ("Bees", false), ("Wasps", true) })
        {
            var leader = server.NewPlayer();
            leaders[leader.Found(name, isPrivate: isPrivate, score: isPrivate ? 20 : 10)] = leader;
        }
    }

    public void Act(int luck)
    {
        if (TeamDBController.Instance.GetBand() is not { MyTeamId: not "" and var team } band)
            return;
        if (leaders.TryGetValue(team, out var leader))
            Lead(leader, team, band.MyUserId!, luck);
        else
            Knock(team, luck);
    }

    static void Lead(BareClient leader, string team, string player, int luck)
    {
        using var chat = leader.OpenChat();
        chat.Enter(team);
        // The remainder decides: 0 kicks, 1 sets Member, 2 sets Co-Leader, 3 to 7 talk. A kick
        // that fails goes on to the next branch and sets Co-Leader.
        if (luck % 8 == 0 && leader.Kick(team, player).IsSuccess)
            chat.Emit("kick", new { teamId = team, userId = player });
        else if (luck % 8 < 3)
            leader.SetRank(team, player, luck % 8 == 1 ? "Member" : "Co-Leader");
        else
            chat.Say(team, "Anybody there?");
        chat.Drain();
    }

    void Knock(string team, int luck)
    {
        var stranger = server.NewPlayer();
        stranger.Join(team, score: luck % 2000);
        using var chat = stranger.OpenChat();
        if (chat.Enter(team))
            chat.Say(team, "Hello!");
        chat.Drain();
    }
}
