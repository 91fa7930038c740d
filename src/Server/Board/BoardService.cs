using System.Text.Json;
using System.Text.Json.Nodes;

namespace Cellora.Server;

/// <summary>The best players and teams, of the world and of a country. A team's score is the sum of its members'.</summary>
sealed class BoardService : Service
{
    /// <summary>As games make them up for a player who has chosen none.</summary>
    const string MadeUpName = "User[0-9][0-9][0-9][0-9][0-9][0-9]";

    // Each list reads its places off an index, so it costs the same however many play.
    public override string Tables => """
        CREATE TABLE IF NOT EXISTS scores (
            user_id TEXT PRIMARY KEY NOT NULL REFERENCES accounts ON DELETE CASCADE,
            name TEXT NOT NULL,
            score1 INTEGER NOT NULL,
            score2 INTEGER NOT NULL,
            country TEXT NOT NULL,
            reached_at INTEGER NOT NULL);
        CREATE INDEX IF NOT EXISTS best_players ON scores (score1 DESC, reached_at);
        CREATE INDEX IF NOT EXISTS best_players_of_country ON scores (country, score1 DESC, reached_at);
        CREATE INDEX IF NOT EXISTS best_teams ON teams (score DESC, created_at);
        CREATE INDEX IF NOT EXISTS best_teams_of_country ON teams (country, score DESC, created_at);
        """;

    public override void Map(Routes routes)
    {
        routes.Post("/board/players/update", Update);
        routes.Post("/board/players/leave", Leave);
        routes.Post("/board/players/list", static call => new()
        {
            ["global"] = Rankings.Players(call.Database),
            ["local"] = Rankings.Players(call.Database, call.OptionalText("country")),
        });
        routes.Post("/board/players/friends", static call => new()
        {
            ["friends"] = Rankings.Among(call.Database, [call.UserId, .. UserIds(call)]),
        });
        routes.Post("/board/teams/list", static call => new()
        {
            ["capacity"] = Roster.Capacity,
            ["global"] = Rankings.Teams(call.Database),
            ["local"] = Rankings.Teams(call.Database, call.OptionalText("country")),
        });
    }

    /// <summary>
    /// Always the caller's own score, whoever the body names. It never falls, since uploads may overtake each other. Free data
    /// is not kept: it would go to every game, and could name a team that the player is not in. The player's second game may not
    /// know the name that they have chosen in the first.
    /// </summary>
    static JsonObject Update(Call call)
    {
        RaiseForTeam(call);
        call.Database.Execute("""
            INSERT INTO scores (user_id, name, score1, score2, country, reached_at) VALUES ($1, $2, $3, $4, $5, $6)
            ON CONFLICT DO UPDATE SET name = iif($2 GLOB $7, name, $2), country = $5, score1 = max(score1, $3),
                score2 = iif($3 >= score1, $4, score2), reached_at = iif($3 > score1, $6, reached_at)
            """,
            call.UserId, call.OptionalText("name", TeamInput.LongestName), call.Count("score1"), call.Count("score2"),
            call.OptionalText("country"), call.Now.ToUnixTimeMilliseconds(), MadeUpName);
        return [];
    }

    /// <summary>
    /// Or the ranking of teams would lag behind until the player opens theirs, which sends the same stars again. An applicant may
    /// be let in before that. Only a new best counts: a player who has gone back to an older copy has fewer stars, and their team
    /// knows it.
    /// </summary>
    static void RaiseForTeam(Call call)
    {
        foreach (var roster in (string[])["team_members", "team_applicants"])
            call.Database.Execute($"""
                UPDATE {roster} SET score1 = $2
                WHERE user_id = $1 AND score1 < $2 AND NOT EXISTS (SELECT 1 FROM scores WHERE user_id = $1 AND score1 >= $2)
                """, call.UserId, call.Count("score1"));
    }

    /// <summary>The caller plays with another account now. But where a sync code leads, there may be more games.</summary>
    static JsonObject Leave(Call call)
    {
        call.Database.Execute(
            "DELETE FROM scores WHERE user_id = $1 AND NOT EXISTS (SELECT 1 FROM sign_ins WHERE user_id = $1)", call.UserId);
        return [];
    }

    static string[] UserIds(Call call)
    {
        try
        {
            var ids = call.Json.TryGetProperty("userIds", out var member) ? member.Deserialize<string[]>() ?? [] : [];
            return ids.Length <= Rankings.Places ? ids : throw Refusal.Malformed("userIds is too long");
        }
        catch (JsonException)
        {
            throw Refusal.Malformed("userIds is no list of texts");
        }
    }
}
