using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Cellora.Server;

/// <summary>A line of a team's chat, and the log that keeps the newest ones.</summary>
sealed record ChatLine(
    string Id, string TeamId, string Type, string SubType, string UserId, string UserName, string Text, long Time)
{
    public const string Normal = "n";
    public const string System = "s";
    public const string JoinRequest = "j";

    /// <summary>A game can type 90 letters. A line of the system may hold two of the longest names.</summary>
    public const int LongestText = 96;

    public const string Table = """
        CREATE TABLE IF NOT EXISTS chat_lines (
            number INTEGER PRIMARY KEY,
            id TEXT NOT NULL,
            team_id TEXT NOT NULL REFERENCES teams ON DELETE CASCADE,
            type TEXT NOT NULL,
            sub_type TEXT NOT NULL,
            user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
            user_name TEXT NOT NULL,
            text TEXT NOT NULL,
            created_at INTEGER NOT NULL);
        CREATE INDEX IF NOT EXISTS lines_of_team ON chat_lines (team_id);
        CREATE INDEX IF NOT EXISTS lines_of_user ON chat_lines (user_id);
        CREATE INDEX IF NOT EXISTS lines_naming_leader ON chat_lines (substr(id, -24)) WHERE sub_type IN ('accept', 'kicked');
        DELETE FROM chat_lines WHERE type = 'j'; -- older servers stored them
        """;

    const int LinesKept = 200;

    /// <summary>The oldest come first, so that a crowd can't hide who has asked before it.</summary>
    const int RequestsShown = 50;

    const string Columns = "id, team_id, type, sub_type, user_id, user_name, text, created_at";

    public static string NewId() => RandomNumberGenerator.GetHexString(24, lowercase: true);

    /// <summary>
    /// Whether a text says that this player has come or gone. It must be the whole text, since one name may begin with another.
    /// Games say team or guild.
    /// </summary>
    public static bool IsNewsOf(string userName, string subType, string text) =>
        text.StartsWith(userName, StringComparison.Ordinal) && (subType, text[userName.Length..]) is
            ("join", " joined the team!" or " joined the guild!") or ("leave", " has left the team!" or " has left the guild!");

    /// <summary>Oldest first.</summary>
    public static List<ChatLine> LogOf(Database database, string teamId) =>
        database.Rows($"SELECT {Columns} FROM chat_lines WHERE team_id = $1 ORDER BY number", Read, teamId);

    /// <summary>
    /// The open requests to join, each as a line with the applicant's id. They are read off the roster: so a leader sees them
    /// whatever has become of the applicant's chat, and however much was said since.
    /// </summary>
    public static List<ChatLine> RequestsTo(Database database, string teamId, DateTimeOffset now) => database.Rows(
        "SELECT user_id, name FROM team_applicants WHERE team_id = $1 ORDER BY created_at, rowid LIMIT $2",
        row => new ChatLine(
            row.GetString(0), teamId, JoinRequest, "", row.GetString(0), row.GetString(1),
            $"{row.GetString(1)} wants to join the team!", now.ToUnixTimeMilliseconds()),
        teamId, RequestsShown);

    public void Store(Database database) => database.Execute($"""
        INSERT INTO chat_lines ({Columns}) VALUES ($1, $2, $3, $4, $5, $6, $7, $8);
        DELETE FROM chat_lines WHERE number IN
            (SELECT number FROM chat_lines WHERE team_id = $2 ORDER BY number DESC LIMIT -1 OFFSET $9)
        """, Id, TeamId, Type, SubType, UserId, UserName, Text, Time, LinesKept);

    public void Delete(Database database) =>
        database.Execute("DELETE FROM chat_lines WHERE team_id = $1 AND id = $2", TeamId, Id);

    public JsonObject ToJson()
    {
        var time = DateTimeOffset.FromUnixTimeMilliseconds(Time)
            .ToString("yyyy-MM-dd'T'HH:mm:ss.fff'Z'", CultureInfo.InvariantCulture);
        return new()
        {
            ["_id"] = Id,
            ["teamId"] = TeamId,
            ["type"] = Type,
            ["subType"] = SubType,
            ["userId"] = UserId,
            ["userName"] = UserName,
            ["context"] = Text,
            ["createdAt"] = time,
            ["updatedAt"] = time,
        };
    }

    static ChatLine Read(SqliteDataReader row) => new(
        row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.GetString(4), row.GetString(5),
        row.GetString(6), row.GetInt64(7));
}
