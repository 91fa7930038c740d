/*
 * Posts team requests straight to the server as the given player, so that one client can play
 * against or beside another. Found comes first, as its id is what the others pass on; Join,
 * SetRank and RefuseJoin then take an applicant through to a decision. Apart from Found, which
 * throws without an id, the methods leave a refusal to the caller.
 */
namespace Cellora.Gallery;

/// <summary>What another player does with teams, without the game.</summary>
static class BareTeams
{
    /// <returns>The team's id.</returns>
    public static string Found(
        this BareClient player, string name = "Bees", string userName = "Lea", bool isPrivate = false, int requiredLevel = 0,
        int score = 10, string country = "KR") =>
        player.Post("/band/teams/create", new
        {
            userName, country, name, description = "", type = isPrivate ? "Private" : "Open", requiredLevel,
            score1 = score, score2 = 0, metaData = new { badgeIndex = "0" },
        })["teamId"] ?? throw new InvalidOperationException($"The server has refused the team '{name}'.");

    /// <summary>With a private team this only asks.</summary>
    public static BareAnswer Join(this BareClient player, string teamId, string name = "Max", int score = 10) =>
        player.Post("/band/teams/members/create", new { teamId, name, score1 = score, score2 = 0 });

    /// <summary>"Member" also accepts an applicant.</summary>
    public static BareAnswer SetRank(this BareClient player, string teamId, string targetUserId, string rank) =>
        player.Post("/band/teams/members/updateRank", new { teamId, targetUserId, rank });

    /// <summary>
    /// Here player is the one who decides and targetUserId the applicant; SetRank with "Member" is
    /// the opposite answer.
    /// </summary>
    public static BareAnswer RefuseJoin(this BareClient player, string teamId, string targetUserId) =>
        player.Post("/band/teams/members/refuseJoin", new { teamId, targetUserId });

    /// <summary>
    /// Shares its address with Leave, so deleteType is what tells the two apart.
    /// </summary>
    public static BareAnswer Kick(this BareClient player, string teamId, string targetUserId) =>
        player.Post("/band/teams/members/delete", new { teamId, targetUserId, deleteType = "Kick" });

    /// <summary>
    /// The target is the player's own id, which is why the caller gives none.
    /// </summary>
    public static BareAnswer Leave(this BareClient player, string teamId) =>
        player.Post("/band/teams/members/delete", new { teamId, targetUserId = player.UserId, deleteType = "Leave" });

    /// <summary>
    /// Reads by id alone, so the player need not belong to the team.
    /// </summary>
    public static BareAnswer ReadTeam(this BareClient player, string teamId) => player.Post("/band/teams/read", new { teamId });

    /// <summary>Nothing for somebody who is neither a member nor an applicant.</summary>
    public static string? ReadRank(this BareClient player) =>
        player.Post("/band/teams/members/read", new { }).Json["member"]?["rank"]?.ToString();
}
