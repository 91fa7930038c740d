namespace Cellora.Server;

/// <summary>What the chat needs to know of a team's member.</summary>
sealed record RoomMember(string UserId, string Name, Rank Rank, DateTimeOffset JoinedAt)
{
    /// <summary>So long the lines that greet them may be posted.</summary>
    static readonly TimeSpan welcomeTime = TimeSpan.FromMinutes(5);

    public bool Leads => Rank >= Rank.CoLeader;

    public bool IsNew(DateTimeOffset now) => now - JoinedAt <= welcomeTime;

    public static Dictionary<string, RoomMember> AllOf(Database database, string teamId) => database
        .Rows(
            "SELECT user_id, name, rank, created_at FROM team_members WHERE team_id = $1",
            static row => new RoomMember(
                row.GetString(0), row.GetString(1), (Rank)row.GetInt32(2),
                DateTimeOffset.FromUnixTimeMilliseconds(row.GetInt64(3))),
            teamId)
        .ToDictionary(static member => member.UserId);
}
