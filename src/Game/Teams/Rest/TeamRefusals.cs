/*
 * Translates the reason in a refused answer into a DBErrorCode, with one table per kind of call.
 * The connector asks a table only when the result is not a success, and no table answers None, so
 * a refusal can't pass for a success. Texts are compared exactly; an unlisted one, or the null
 * reason of a call that got no answer, gives UnknownError. Tables must not be merged, because the
 * same text can mean different things in two of them.
 */
using static Cellora.Teams.DBErrorCode;

namespace Cellora.Teams;

/// <summary>What the team server's reasons mean. Each call spells them its own way, down to capitals and full stops.</summary>
static class TeamRefusals
{
    public static DBErrorCode OfList(string? reason) => reason switch
    {
        "Invalid input" => InvalidInput,
        _ => UnknownError,
    };

    /// <summary>
    /// Here AlreadyHasJoinedTeam means that the founder is already in a team.
    /// </summary>
    public static DBErrorCode OfCreate(string? reason) => reason switch
    {
        "Invalid input" => InvalidInput,
        "Error Some teams have already joined" => AlreadyHasJoinedTeam,
        "Error in Create New Team" => ServerError,
        _ => UnknownError,
    };

    /// <summary>
    /// Expects "invalid input" with a small letter, where OfList and OfCreate expect a capital.
    /// </summary>
    public static DBErrorCode OfUpdate(string? reason) => reason switch
    {
        "invalid input" => InvalidInput,
        "user not found" => NotExistUserID,
        "not authorized" => NoAuthority,
        "team id not matched" => NotExistTeamID,
        "Error updateTeam" => ServerError,
        _ => UnknownError,
    };

    /// <summary>
    /// "Team Not Found" has three capitals here; OfJoin, OfScore and OfRank match it in small
    /// letters.
    /// </summary>
    public static DBErrorCode OfRead(string? reason) => reason switch
    {
        "Invalid input" => InvalidInput,
        "Team Not Found" => NotExistTeamID,
        _ => UnknownError,
    };

    public static DBErrorCode OfTeamByUId(string? reason) => reason switch
    {
        "Invalid input" => InvalidInput,
        "firebase team not found" => FirebaseTeamNotFound,
        "user in team" => AlreadyHasJoinedTeam,
        _ => UnknownError,
    };

    /// <summary>
    /// "already a registered member." gives AlreadyExistUID here but AlreadyHasJoinedTeam in
    /// OfRank. A full team, a ban and too low a level each keep a code of their own, so callers can
    /// tell them apart.
    /// </summary>
    public static DBErrorCode OfJoin(string? reason) => reason switch
    {
        "invalid input" or "invalid type (Open or Private)" => InvalidInput,
        "team not found" => NotExistTeamID,
        "already a registered member." => AlreadyExistUID,
        "x-consumer-username is null" => NotExistUserID,
        "There is a limit on the number of team members." => TeamIsFull,
        "user is included in the blacklist." => KickedMemberID,
        "user level smaller than the required level" => LevelIsNotEnough,
        "error in createMember" => ServerError,
        _ => UnknownError,
    };

    /// <summary>
    /// "user not found." ends in a full stop here and in OfDelete, but not in OfUpdate, OfScore,
    /// OfRank or OfMetaData. Without the stop it would fall through to UnknownError.
    /// </summary>
    public static DBErrorCode OfMemberRead(string? reason) => reason switch
    {
        "invalid input" => InvalidInput,
        "user not found." => NotExistUserID,
        "error in readMember" => ServerError,
        _ => UnknownError,
    };

    public static DBErrorCode OfScore(string? reason) => reason switch
    {
        "invalid input" => InvalidInput,
        "team not found" => NotExistTeamID,
        "user not found" => NotExistUserID,
        "error in updateMemberScore" => ServerError,
        _ => UnknownError,
    };

    /// <summary>
    /// Accepting a request to join is a change of rank from Awaiting, so a full team can turn up
    /// here as well as in OfJoin.
    /// </summary>
    public static DBErrorCode OfRank(string? reason) => reason switch
    {
        "invalid input" or "invalid input : Only Member or Co-Leader can be entered in the rank field" => InvalidInput,
        "not authorized" => NoAuthority,
        "team not found" => NotExistTeamID,
        "user not found" => NotExistUserID,
        "There is a limit on the number of team members." => TeamIsFull,
        "not a member of the team." => UserNotJoinTeam,
        "already a registered member." => AlreadyHasJoinedTeam,
        "error in updateMemberRank" => ServerError,
        _ => UnknownError,
    };

    /// <summary>
    /// Has no case for a missing team, unlike OfScore: "team not found" would give UnknownError.
    /// </summary>
    public static DBErrorCode OfMetaData(string? reason) => reason switch
    {
        "invalid input" => InvalidInput,
        "user not found" => NotExistUserID,
        "error in updateMemberMetaData" => ServerError,
        _ => UnknownError,
    };

    /// <summary>
    /// Two different server failures share ServerError, so the code alone doesn't tell which step
    /// failed.
    /// </summary>
    public static DBErrorCode OfDelete(string? reason) => reason switch
    {
        "invalid input" => InvalidInput,
        "not authorized" => NoAuthority,
        "user not found." => NotExistUserID,
        "error in deleteMember" or "error in getTeamScoreByMembers" => ServerError,
        _ => UnknownError,
    };

    /// <summary>Declining a request to join, and handing over the lead.</summary>
    public static DBErrorCode OfDecision(string? reason) => reason switch
    {
        "invalid input" => InvalidInput,
        "not authorized" => NoAuthority,
        "not awaiting user" => NotAwaitingUser,
        "server error" => ServerError,
        _ => UnknownError,
    };
}
