using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Cellora.Server;

/// <summary>The lists as games read them: the order is the rank. Of equal scores, the older one stands higher.</summary>
static class Rankings
{
    public const int Places = 100;

    /// <param name="database">Within a transaction.</param>
    /// <param name="country">None for the world.</param>
    public static JsonArray Players(Database database, string? country = null) =>
        PlayersWhere(database, country is null ? "true" : "s.country = $2", country);

    public static JsonArray Among(Database database, string[] userIds) =>
        PlayersWhere(database, "s.user_id IN (SELECT value FROM json_each($2))", JsonSerializer.Serialize(userIds));

    public static JsonArray Teams(Database database, string? country = null) => [.. database.Rows($"""
        SELECT id, name, score, member_count, country, meta_data FROM teams
        WHERE {(country is null ? "true" : "country = $2")} ORDER BY score DESC, created_at LIMIT $1
        """, Team, Places, country)];

    /// <summary>A member goes by the name that the team knows: a game sends its name only with a higher score.</summary>
    static JsonArray PlayersWhere(Database database, string condition, string? value) => [.. database.Rows($"""
        SELECT s.user_id, coalesce(m.name, s.name), s.score1, s.score2, s.country, t.id, t.name, t.meta_data
        FROM scores s LEFT JOIN team_members m ON m.user_id = s.user_id LEFT JOIN teams t ON t.id = m.team_id
        WHERE {condition} ORDER BY s.score1 DESC, s.reached_at LIMIT $1
        """, Player, Places, value)];

    static JsonNode Player(SqliteDataReader row) => new JsonObject
    {
        ["userId"] = row.GetString(0),
        ["name"] = row.GetString(1),
        ["score1"] = row.GetInt32(2),
        ["score2"] = row.GetInt32(3),
        ["country"] = row.GetString(4),
        ["metaData"] = row.IsDBNull(5) ? [] : new JsonObject
        {
            ["teamInfo"] = new JsonObject
            {
                ["teamId"] = row.GetString(5),
                ["teamName"] = row.GetString(6),
                ["metaData"] = JsonNode.Parse(row.GetString(7)),
            },
        },
    };

    static JsonNode Team(SqliteDataReader row) => new JsonObject
    {
        ["teamId"] = row.GetString(0),
        ["name"] = row.GetString(1),
        ["score"] = Math.Min(row.GetInt64(2), int.MaxValue), // a greater number would spoil the list for every game
        ["memberCount"] = row.GetInt32(3),
        ["country"] = row.GetString(4),
        ["metaData"] = JsonNode.Parse(row.GetString(5)),
    };
}
