/*
 * Starts our server, founds a team with two players and hands client.js their tokens, then waits
 * for its "held".
 */
using System.Text.Json;

namespace Cellora.Peers;

/// <summary>Our server, with a team of two, against client.js. The script does the checking.</summary>
static class OurServer
{
    public static void Meet()
    {
        // The script waits for three pings, so this short interval keeps that to about two
        // seconds.
        using var server = new TestServer(TimeProvider.System, chatPing: TimeSpan.FromMilliseconds(700));
        var (leader, member) = (server.NewPlayer(), server.NewPlayer());
        var teamId = leader.Found();
        member.Join(teamId);

        // The leader comes first, as the script sends its chat line as players[0].
        var players = new[] { leader, member }.Select(static each => new { userId = each.UserId, accessToken = each.Token });
        var input = JsonSerializer.Serialize(new { address = server.Address, teamId, players });
        using var client = new NodeScript("client.js", input);
        client.Expect("held");
    }
}
