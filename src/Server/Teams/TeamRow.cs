using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Cellora.Server;

/// <summary>
/// A team as the database has it, without its members. Its score is the sum of their levels; times are Unix milliseconds.
/// </summary>
sealed record TeamRow(
    string Id, string Name, string Country, string Description, bool IsPrivate, int RequiredLevel, string MetaData,
    long Score, int MemberCount, long CreatedAt, long UpdatedAt)
{
    const int LongestList = 100;

    const string Select = """
        SELECT id, name, country, description, is_private, required_level, meta_data, score, member_count, created_at, updated_at
        FROM teams
        """;

    public bool IsFull => MemberCount >= Roster.Capacity;

    public static TeamRow? Find(Database database, string id) =>
        database.Rows($"{Select} WHERE id = $1", Read, id).SingleOrDefault();

    /// <summary>
    /// Teams with these letters in their name, or with this id. The very name comes first, as typed or but for accents and case,
    /// then the country's own teams, then those with room. Other countries follow, or friends abroad could never meet.
    /// </summary>
    public static List<TeamRow> Search(Database database, string text, string country) => database.Rows($"""
        {Select} WHERE instr(search_name, $1) > 0 OR id = $2
        ORDER BY name = $2 DESC, search_name = $1 DESC, country = $3 DESC, member_count < $4 DESC, score DESC, rowid LIMIT $5
        """, Read, SearchName.Of(text), text.Trim(), country, Roster.Capacity, LongestList);

    public JsonObject ToJson(Call call) => new()
    {
        ["_id"] = Id,
        ["name"] = Name,
        ["country"] = Country,
        ["score"] = Math.Min(Score, int.MaxValue), // one number that games can't read would spoil the whole list for everybody
        ["requiredLevel"] = RequiredLevel,
        ["type"] = IsPrivate ? "Private" : "Open",
        ["members"] = new JsonArray([.. call.Database.Rows<JsonNode>(
            "SELECT user_id FROM team_members WHERE team_id = $1 ORDER BY rowid", static row => row.GetString(0), Id)]),
        ["blacklist"] = Roster.IsBarred(call.Database, Id, call.UserId) ? [call.UserId] : new JsonArray(), // nobody else's business
        ["createdAt"] = DateTimeOffset.FromUnixTimeMilliseconds(CreatedAt).UtcDateTime,
        ["updatedAt"] = DateTimeOffset.FromUnixTimeMilliseconds(UpdatedAt).UtcDateTime,
        ["metaData"] = JsonNode.Parse(MetaData),
        ["memberCount"] = MemberCount,
        ["description"] = Description,
    };

    static TeamRow Read(SqliteDataReader row) => new(
        row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.GetBoolean(4), row.GetInt32(5),
        row.GetString(6), row.GetInt64(7), row.GetInt32(8), row.GetInt64(9), row.GetInt64(10));
}
