/*
 * Answers the requests that games post under /band/teams/ and declares the tables and triggers
 * behind them. Map ties every path to a handler through Post, which turns a refusal of bad input
 * into the one wording that path promises. A handler reads its input from the Call, asks Roster
 * for the caller's membership and rank, and returns the JSON for the answer or throws a refusal
 * made by No. Rows in team_members drive the count and score in teams through the triggers, so the
 * handlers here never write those two columns. BeforeDeleting is the one way in that no request
 * leads to: it takes an account out of its team first.
 */
using System.Security.Cryptography;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Http;

namespace Cellora.Server;

/// <summary>
/// Teams and their members. Games tell refusals apart by the reason, letter for letter, and each call has its own spelling:
/// the capitals and full stops that differ here are meant.
/// </summary>
sealed partial class TeamService(ChatService chat) : Service
{
    /// <summary>
    /// Counts hexadecimal digits, not bytes: 24 digits hold 12 random bytes.
    /// </summary>
    const int IdLength = 24;

    // The triggers keep a team's count and score, so that lists and rankings need not add up members.
    public override string Tables => """
        CREATE TABLE IF NOT EXISTS teams (
            id TEXT PRIMARY KEY NOT NULL,
            name TEXT NOT NULL,
            search_name TEXT NOT NULL,
            country TEXT NOT NULL,
            description TEXT NOT NULL,
            is_private INTEGER NOT NULL,
            required_level INTEGER NOT NULL,
            meta_data TEXT NOT NULL,
            score INTEGER NOT NULL DEFAULT 0,
            member_count INTEGER NOT NULL DEFAULT 0,
            created_at INTEGER NOT NULL,
            updated_at INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS team_members (
            user_id TEXT PRIMARY KEY NOT NULL REFERENCES accounts ON DELETE CASCADE,
            team_id TEXT NOT NULL REFERENCES teams ON DELETE CASCADE,
            rank INTEGER NOT NULL,
            name TEXT NOT NULL,
            score1 INTEGER NOT NULL,
            score2 INTEGER NOT NULL,
            created_at INTEGER NOT NULL,
            updated_at INTEGER NOT NULL);
        CREATE INDEX IF NOT EXISTS members_of_team ON team_members (team_id);
        CREATE TABLE IF NOT EXISTS team_applicants (
            user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
            team_id TEXT NOT NULL REFERENCES teams ON DELETE CASCADE,
            name TEXT NOT NULL,
            score1 INTEGER NOT NULL,
            score2 INTEGER NOT NULL,
            created_at INTEGER NOT NULL,
            updated_at INTEGER NOT NULL,
            PRIMARY KEY (user_id, team_id));
        CREATE INDEX IF NOT EXISTS applicants_of_team ON team_applicants (team_id);
        CREATE TABLE IF NOT EXISTS team_bars (
            user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
            team_id TEXT NOT NULL REFERENCES teams ON DELETE CASCADE,
            PRIMARY KEY (user_id, team_id));
        CREATE INDEX IF NOT EXISTS bars_of_team ON team_bars (team_id);
        CREATE TRIGGER IF NOT EXISTS member_came AFTER INSERT ON team_members BEGIN
            UPDATE teams SET member_count = member_count + 1, score = score + NEW.score1 WHERE id = NEW.team_id; END;
        CREATE TRIGGER IF NOT EXISTS member_scored AFTER UPDATE OF score1 ON team_members BEGIN
            UPDATE teams SET score = score - OLD.score1 + NEW.score1 WHERE id = NEW.team_id; END;
        CREATE TRIGGER IF NOT EXISTS member_went AFTER DELETE ON team_members BEGIN
            UPDATE teams SET member_count = member_count - 1, score = score - OLD.score1 WHERE id = OLD.team_id; END;
        """;

    /// <summary>
    /// The third argument is the reason a game gets for input that can't be used. The first three
    /// paths spell it with a capital, the others take Post's default with a small letter, so a new
    /// path has to choose one of the two.
    /// </summary>
    public override void Map(Routes routes)
    {
        // Comes before the routes, so that no search through them can meet names that are still to
        // be renewed.
        SearchName.RenewAll(routes.Database);
        Post(routes, "list", List, "Invalid input");
        Post(routes, "create", Create, "Invalid input");
        Post(routes, "read", Read, "Invalid input");
        Post(routes, "update", Update);
        Post(routes, "members/create", Join);
        Post(routes, "members/read", ReadMember);
        Post(routes, "members/updateScore", UpdateScore);
        Post(routes, "members/updateRank", UpdateRank);
        Post(routes, "members/delete", DeleteMember);
        Post(routes, "members/refuseJoin", RefuseJoin);
    }

    /// <summary>
    /// The foreign key would remove the member's row along with the account, but it would neither
    /// name a new leader nor tell the team. That is why the member leaves here first, while the row
    /// is still there to be read.
    /// </summary>
    public override void BeforeDeleting(Call call)
    {
        // An account without a team has nobody to tell and nothing to hand over.
        if (Roster.TeamOf(call.Database, call.UserId) is not { } teamId)
            return;
        // Read before Leave, since both messages below are written once the member has gone.
        var name = Roster.NameOf(call.Database, teamId, call.UserId);
        // Gives the name of the member who takes over as leader, or null if nobody had to.
        var successor = Roster.Leave(call, teamId);
        Tell("leave", $"{name} has left the team!");
        if (successor != null)
            Tell("promote", $"{successor} became a team leader!");

        // Nothing of the account may stay in the log.
        void Tell(string subType, string text) => chat.Tell(call, teamId, "chat",
        [
            new ChatLine(
                ChatLine.NewId(), teamId, ChatLine.System, subType, call.UserId, name!, text, call.Now.ToUnixTimeMilliseconds())
                .ToJson(),
        ]);
    }

    /// <summary>
    /// The capacity is the same for all teams, so it stands once beside the list instead of in each
    /// team.
    /// </summary>
    static JsonObject List(Call call)
    {
        var teams = TeamRow.Search(call.Database, call.Typed("search"), call.OptionalText("country"));
        return new()
        {
            ["capacity"] = Roster.Capacity,
            ["teams"] = new JsonArray([.. teams.Select(team => team.ToJson(call))]),
        };
    }

    /// <summary>
    /// Founds a team with the caller as its leader. A caller who is in a team already is refused
    /// before anything is written.
    /// </summary>
    static JsonObject Create(Call call)
    {
        // Both names are read ahead of the membership check, so a game that sends a bad name hears
        // of that first, even if the caller has a team.
        var (founder, name) = (call.Newcomer("userName"), call.Name("name"));
        if (Roster.TeamOf(call.Database, call.UserId) != null)
            throw No("Error Some teams have already joined");

        var teamId = RandomNumberGenerator.GetHexString(IdLength, lowercase: true);
        // $9 fills created_at and updated_at alike. Count and score aren't named here and start at
        // their default of 0.
        call.Database.Execute("""
            INSERT INTO teams
                (id, name, search_name, country, description, is_private, required_level, meta_data, created_at, updated_at)
            VALUES ($1, $2, $3, $4, $5, $6, $7, $8, $9, $9)
            """,
            teamId, name, SearchName.Of(name), call.OptionalText("country"), call.Typed("description"), call.IsPrivate(),
            call.Count("requiredLevel"), call.MetaData(), call.Now.ToUnixTimeMilliseconds());
        // Has to follow the insert: member_came updates the team's row, and without that row the
        // founder would not be counted.
        Roster.Admit(call, teamId, founder, Rank.Leader);
        return new() { ["teamId"] = teamId };
    }

    static JsonObject Read(Call call)
    {
        var team = TeamRow.Find(call.Database, call.Text("teamId")) ?? throw No("Team Not Found");
        return new()
        {
            ["capacity"] = Roster.Capacity,
            ["team"] = team.ToJson(call),
            ["members"] = MemberRecords.OfTeam(call.Database, team.Id),
        };
    }

    /// <summary>
    /// Changes the description, privacy, required level and meta data. The name stays as it is, so
    /// search_name needs no renewal here.
    /// </summary>
    static JsonObject Update(Call call)
    {
        var teamId = call.Text("teamId");
        // The lookup on the right tells two cases apart: a caller in no team gets "user not
        // found", a caller in another team gets "team id not matched".
        if (teamId != (Roster.TeamOf(call.Database, call.UserId) ?? throw No("user not found")))
            throw No("team id not matched");
        // Called only for its refusal; the rank it returns isn't needed.
        Require(call, teamId, Rank.CoLeader);
        call.Database.Execute("""
            UPDATE teams SET description = $2, is_private = $3, required_level = $4, meta_data = $5, updated_at = $6
            WHERE id = $1
            """,
            teamId, call.Typed("description"), call.IsPrivate(), call.Count("requiredLevel"), call.MetaData(),
            call.Now.ToUnixTimeMilliseconds());
        // An empty JSON object: success has nothing more to say.
        return [];
    }

    /// <returns>The caller's rank in the team, which is at least the one asked for.</returns>
    static Rank Require(Call call, string teamId, Rank least) =>
        Roster.RankOf(call.Database, teamId, call.UserId) is var rank && rank >= least ? rank : throw No("not authorized");

    /// <summary>
    /// Registers one path and wraps its handler, so that handlers can read input without caring how
    /// this path words a failure.
    /// </summary>
    static void Post(Routes routes, string path, Func<Call, JsonObject> answer, string invalidInput = "invalid input") =>
        routes.Post($"/band/teams/{path}", call =>
        {
            try
            {
                return answer(call);
            }
            catch (Refusal refusal) when (refusal.Status == StatusCodes.Status400BadRequest)
            {
                // The detailed reason is dropped on purpose of the filter above: whatever was
                // wrong with the input, status 400 leaves with this path's fixed text. Refusals
                // with another status pass through untouched.
                throw No(invalidInput);
            }
        });

    /// <summary>
    /// Returns the refusal instead of throwing it, so that it fits behind "?? throw" in an
    /// expression.
    /// </summary>
    static Refusal No(string reason) => new(reason) { Result = "failure" };
}
