/*
 * Checks that texts of other players are shortened while their JSON is read: names to 20 to 25
 * chars, chat lines to 90 to 97 and team descriptions to 100 to 121, with line breaks gone from
 * names and chat lines.
 */
using Cellora.Leaderboard;
using Cellora.Teams;

namespace Cellora.Game.Tests;

public sealed class OthersTextTests : GameTest
{
    [Fact]
    public void Of_others_texts_we_take_one_line_that_a_game_could_have_typed()
    {
        // A bee takes two chars in UTF-16, so this is 3000 chars long.
        var text = string.Concat(Enumerable.Repeat("🐝\n", 1000));
        var line = Json.Read<ChatLogData>(Json.Write(new { userName = text, context = text }));
        var team = Json.Read<TeamData>(Json.Write(new { name = text, description = text }))!;
        var player = Json.Read<PlayerItemData>(Json.Write(new { name = text }))!;

        Assert.All([line.userName, team.name, player.name], name => Assert.InRange(name!.Length, 20, 25));
        Assert.InRange(line.context!.Length, 90, 97);
        Assert.InRange(team.description!.Length, 100, 121);
        Assert.DoesNotContain("\n", line.userName + line.context + team.name + player.name, StringComparison.Ordinal);
        Assert.Equal("7", Json.Read<PlayerItemData>("""{"name":7}""")!.name);
    }
}
