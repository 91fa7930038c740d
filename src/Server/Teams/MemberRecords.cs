/*
 * Builds the JSON records of players from the tables of members and applicants. Both tables are
 * queried with the same columns in the same order, so that one reader serves them all; OfPlayer
 * looks for a membership first and falls back on requests.
 */
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Cellora.Server;

/// <summary>Members and applicants as games read them.</summary>
static class MemberRecords
{
    /// <summary>
    /// Read goes by position: these are 0 to 6, and each query has to add the rank as 7.
    /// </summary>
    const string Columns = "user_id, team_id, name, score1, score2, created_at, updated_at";

    public static JsonArray OfTeam(Database database, string teamId) =>
        [.. database.Rows($"SELECT {Columns}, rank FROM team_members WHERE team_id = $1 ORDER BY rowid", Read, teamId)];

    /// <summary>An applicant has the record of their latest request, with all the teams they wait for.</summary>
    public static JsonObject? OfPlayer(Database database, string userId)
    {
        if (database.Rows($"SELECT {Columns}, rank FROM team_members WHERE user_id = $1", Read, userId) is [var member])
            return member;

        // Applicants have no rank column, so $2 fills its place. The order puts the latest request
        // last, where the pattern below picks it.
        var requests = database.Rows(
            $"SELECT {Columns}, $2 FROM team_applicants WHERE user_id = $1 ORDER BY updated_at, rowid",
            Read, userId, (int)Rank.Awaiting);
        if (requests is not [.., var latest])
            return null;
        // A JSON node can have only one parent, and these ids already belong to their records,
        // hence the clones.
        latest["waitingTeams"] = new JsonArray([.. requests.Select(static request => request["teamId"]!.DeepClone())]);
        return latest;
    }

    static JsonObject Read(SqliteDataReader row) => new()
    {
        ["_id"] = row.GetString(0),
        ["teamId"] = row.GetString(1),
        ["userID"] = row.GetString(0),
        ["name"] = row.GetString(2),
        ["rank"] = (Rank)row.GetInt32(7) is var rank && rank == Rank.CoLeader ? "Co-Leader" : rank.ToString(),
        ["score1"] = row.GetInt32(3),
        ["score2"] = row.GetInt32(4),
        ["createdAt"] = DateTimeOffset.FromUnixTimeMilliseconds(row.GetInt64(5)).UtcDateTime,
        ["updatedAt"] = DateTimeOffset.FromUnixTimeMilliseconds(row.GetInt64(6)).UtcDateTime,
    };
}
