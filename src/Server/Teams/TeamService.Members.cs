/*
 * Handles the calls by which players join and leave teams, and by which leaders accept, promote,
 * kick or refuse them. Each handler reads its fields, checks ranks and the team's state, and then
 * lets Roster change the tables, except that UpdateScore writes its row itself. A refusal is
 * thrown and success is a JSON object, often an empty one. Join either admits a player at once or
 * leaves a request, which UpdateRank, Kick or RefuseJoin settles later.
 */
using System.Text.Json.Nodes;

namespace Cellora.Server;

// Joining, leaving, and what leaders do with members and applicants.
partial class TeamService
{
    /// <summary>
    /// The game acts on this wording, see UpdateRank, so a change here changes what it does.
    /// </summary>
    const string AlreadyMember = "already a registered member.";
    const string TeamIsFull = "There is a limit on the number of team members.";

    JsonObject Join(Call call)
    {
        var player = call.Newcomer("name");
        var team = TeamOf(call);
        if (Roster.TeamOf(call.Database, call.UserId) != null)
            throw No(AlreadyMember);
        if (Roster.IsBarred(call.Database, team.Id, call.UserId))
            throw No("user is included in the blacklist.");
        if (team.IsFull)
            throw No(TeamIsFull);
        // The level itself is enough: with 20 required, 19 is refused and 20 passes. Private teams
        // check this too, before a request is stored.
        if (player.Score1 < team.RequiredLevel)
            throw No("user level smaller than the required level");

        if (!team.IsPrivate)
        {
            Roster.Admit(call, team.Id, player, Rank.Member);
            return [];
        }
        Roster.Apply(call, team.Id, player);
        // Has to follow Apply, since the line is looked up in the database. If none is found for
        // the caller, the request stands but the chat isn't told.
        if (ChatLine.RequestsTo(call.Database, team.Id, call.Now).Find(line => line.UserId == call.UserId) is { } request)
            chat.Tell(call, team.Id, "chat", [request.ToJson()]);
        return [];
    }

    static JsonObject ReadMember(Call call) =>
        new() { ["member"] = MemberRecords.OfPlayer(call.Database, call.UserId) ?? throw No("user not found.") };

    /// <summary>Also renames. Only ever the caller's own record.</summary>
    static JsonObject UpdateScore(Call call)
    {
        // The name so far goes along because a blank one is accepted only if it is unchanged.
        // NameOf finds applicants too, but the update below touches members only, so an applicant
        // gets "user not found".
        var player = call.Newcomer("userName", Roster.NameOf(call.Database, call.Text("teamId"), call.UserId));
        if (call.Text("targetUserId") != call.UserId)
            throw Refusal.Malformed("not the caller's record");

        var changed = call.Database.Execute(
            "UPDATE team_members SET name = $3, score1 = $4, score2 = $5, updated_at = $6 WHERE team_id = $1 AND user_id = $2",
            TeamOf(call).Id, call.UserId, player.Name, player.Score1, player.Score2, call.Now.ToUnixTimeMilliseconds());
        return changed > 0 ? [] : throw No("user not found");
    }

    /// <summary>Co-leaders may accept applicants; promoting and demoting is up to the leader.</summary>
    JsonObject UpdateRank(Call call)
    {
        var target = call.Text("targetUserId");
        var wanted = call.OptionalText("rank") switch
        {
            "Member" => Rank.Member,
            "Co-Leader" => Rank.CoLeader,
            _ => throw No("invalid input : Only Member or Co-Leader can be entered in the rank field"),
        };
        var team = TeamOf(call);
        var own = Require(call, team.Id, Rank.CoLeader);
        // The order of the cases matters: those for applicants come first, so that the leader's
        // case below can't give a rank to somebody who isn't a member yet. A co-leader who wants
        // to promote a member falls through to the refusal, and so does a leader who targets
        // themselves, which keeps the team from losing its leader here.
        switch (Roster.RankOf(call.Database, team.Id, target))
        {
            case Rank.None:
                throw No(Roster.TeamOf(call.Database, target) == null ? "user not found" : AlreadyMember);
            case Rank.Awaiting when wanted != Rank.Member:
                throw No("not a member of the team.");
            case Rank.Awaiting when team.IsFull:
                throw No(TeamIsFull);
            case Rank.Awaiting:
                // Name and scores come from the stored request, not from this call. Applicant
                // expects exactly one row, which the rank Awaiting has just shown to be there.
                Roster.Admit(call, team.Id, Roster.Applicant(call.Database, team.Id, target), Rank.Member);
                return [];
            case Rank.Member when wanted == Rank.Member:
                throw No(AlreadyMember); // somebody else was quicker to accept; on these words the game drops the request
            case not Rank.Leader when own == Rank.Leader:
                Roster.SetRank(call, target, wanted);
                chat.Tell(call, team.Id, "rank", [new() { ["userId"] = target }]);
                return [];
            default:
                throw No("not authorized");
        }
    }

    static JsonObject DeleteMember(Call call)
    {
        var (teamId, target) = (call.Text("teamId"), call.Text("targetUserId"));
        return call.Text("deleteType") switch
        {
            "Leave" => Leave(call, teamId, target),
            "Kick" => Kick(call, teamId, target),
            _ => throw Refusal.Malformed("unknown deleteType"),
        };
    }

    static JsonObject Leave(Call call, string teamId, string target)
    {
        if (target != call.UserId)
            throw No("not authorized");
        // Roster.Leave deletes the membership by player alone, whatever the team. Without this
        // comparison, a late call about a former team would take the caller out of the present
        // one. A successor is named only when a leader goes and somebody remains.
        if (Roster.TeamOf(call.Database, call.UserId) == teamId)
            return Roster.Leave(call, teamId) is { } successor ? new() { ["newLeaderName"] = successor } : [];
        return Roster.IsBarred(call.Database, teamId, target) ? throw No("user not found.") : []; // they had left, unanswered
    }

    static JsonObject Kick(Call call, string teamId, string target)
    {
        var own = Require(call, teamId, Rank.CoLeader);
        var theirs = Roster.RankOf(call.Database, teamId, target);
        // None is below every other rank and would pass the next check, so that Roster.Kick would
        // bar somebody who has neither joined nor asked.
        if (theirs == Rank.None)
            return Roster.IsBarred(call.Database, teamId, target) ? [] : throw No("user not found."); // kicked before, unanswered
        // Only lower ranks can be kicked: a co-leader (3) can remove a member (2) or an applicant
        // (1), but no other co-leader, and a leader (4) can't kick themselves.
        if (theirs >= own)
            throw No("not authorized");
        Roster.Kick(call.Database, teamId, target);
        return [];
    }

    /// <summary>
    /// Deletes just the request and sets no bar, so the player may ask again, unlike after a kick.
    /// A repeated refusal finds no row and fails.
    /// </summary>
    static JsonObject RefuseJoin(Call call)
    {
        var (teamId, target) = (call.Text("teamId"), call.Text("targetUserId"));
        Require(call, teamId, Rank.CoLeader);
        return Roster.Refuse(call.Database, teamId, target) ? [] : throw No("not awaiting user");
    }

    static TeamRow TeamOf(Call call) => TeamRow.Find(call.Database, call.Text("teamId")) ?? throw No("team not found");
}
