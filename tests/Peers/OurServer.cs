using System.Text.Json;

namespace Cellora.Peers;

/// <summary>Our server, with a team of two, against client.js. The script does the checking.</summary>
static class OurServer
{
    public static void Meet()
    {
        using var server = new TestServer(TimeProvider.System, chatPing: TimeSpan.FromMilliseconds(700));
        var (leader, member) = (server.NewPlayer(), server.NewPlayer());
        var teamId = leader.Found();
        member.Join(teamId);

        var players = new[] { leader, member }.Select(static player => new { userId = player.UserId, accessToken = player.Token });
        using var client = new NodeScript("client.js", JsonSerializer.Serialize(new { address = server.Address, teamId, players }));
        client.Expect("held");
    }
}
