namespace Cellora.Server;

/// <summary>Who belongs to which team, who has asked to, and who may not. A player is a member of one team at most.</summary>
static class Roster
{
    public const int Capacity = 50;

    public static string? TeamOf(Database database, string userId) =>
        database.Value<string>("SELECT team_id FROM team_members WHERE user_id = $1", userId);

    public static Rank RankOf(Database database, string teamId, string userId) => (Rank)database.Value<long>("""
        SELECT rank FROM team_members WHERE team_id = $1 AND user_id = $2
        UNION ALL SELECT $3 FROM team_applicants WHERE team_id = $1 AND user_id = $2
        """, teamId, userId, (int)Rank.Awaiting);

    /// <summary>As a member of this team, or as an applicant to it.</summary>
    public static string? NameOf(Database database, string teamId, string userId) => database.Value<string>("""
        SELECT name FROM team_members WHERE team_id = $1 AND user_id = $2
        UNION ALL SELECT name FROM team_applicants WHERE team_id = $1 AND user_id = $2
        """, teamId, userId);

    /// <summary>Whether the team has kicked them out.</summary>
    public static bool IsBarred(Database database, string teamId, string userId) =>
        database.Value<long>("SELECT count(*) FROM team_bars WHERE team_id = $1 AND user_id = $2", teamId, userId) > 0;

    /// <summary>Asking again only renews the name and the scores.</summary>
    public static void Apply(Call call, string teamId, Newcomer player) => call.Database.Execute("""
        INSERT INTO team_applicants (user_id, team_id, name, score1, score2, created_at, updated_at)
        VALUES ($1, $2, $3, $4, $5, $6, $6)
        ON CONFLICT DO UPDATE SET name = $3, score1 = $4, score2 = $5, updated_at = $6
        """, player.UserId, teamId, player.Name, player.Score1, player.Score2, call.Now.ToUnixTimeMilliseconds());

    public static Newcomer Applicant(Database database, string teamId, string userId) => database.Rows(
        "SELECT name, score1, score2 FROM team_applicants WHERE team_id = $1 AND user_id = $2",
        row => new Newcomer(userId, row.GetString(0), row.GetInt32(1), row.GetInt32(2)), teamId, userId).Single();

    /// <returns>Whether they had asked.</returns>
    public static bool Refuse(Database database, string teamId, string userId) =>
        database.Execute("DELETE FROM team_applicants WHERE team_id = $1 AND user_id = $2", teamId, userId) > 0;

    /// <summary>Their requests to other teams lapse.</summary>
    public static void Admit(Call call, string teamId, Newcomer player, Rank rank)
    {
        call.Database.Execute("DELETE FROM team_applicants WHERE user_id = $1", player.UserId);
        call.Database.Execute("""
            INSERT INTO team_members (user_id, team_id, rank, name, score1, score2, created_at, updated_at)
            VALUES ($1, $2, $3, $4, $5, $6, $7, $7)
            """, player.UserId, teamId, (int)rank, player.Name, player.Score1, player.Score2, call.Now.ToUnixTimeMilliseconds());
    }

    public static void SetRank(Call call, string userId, Rank rank) => call.Database.Execute(
        "UPDATE team_members SET rank = $2, updated_at = $3 WHERE user_id = $1",
        userId, (int)rank, call.Now.ToUnixTimeMilliseconds());

    public static void Kick(Database database, string teamId, string userId)
    {
        Refuse(database, teamId, userId);
        database.Execute("DELETE FROM team_members WHERE team_id = $1 AND user_id = $2", teamId, userId);
        database.Execute("INSERT INTO team_bars (team_id, user_id) VALUES ($1, $2)", teamId, userId);
    }

    /// <summary>
    /// Takes the caller out of their team. A leader is followed by the highest rank, then the best score, then whoever came
    /// first; with its last member the team ends.
    /// </summary>
    /// <returns>The name of the new leader, if there is one.</returns>
    public static string? Leave(Call call, string teamId)
    {
        var database = call.Database;
        var wasLeader = RankOf(database, teamId, call.UserId) == Rank.Leader;
        database.Execute("DELETE FROM team_members WHERE user_id = $1", call.UserId);
        if (!wasLeader)
            return null;

        const string First = "SELECT user_id FROM team_members WHERE team_id = $1 ORDER BY rank DESC, score1 DESC, rowid LIMIT 1";
        if (database.Value<string>(First, teamId) is not { } successor)
        {
            database.Execute("DELETE FROM teams WHERE id = $1", teamId);
            return null;
        }
        SetRank(call, successor, Rank.Leader);
        return NameOf(database, teamId, successor);
    }
}
