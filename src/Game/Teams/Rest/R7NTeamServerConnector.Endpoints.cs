/*
 * Offers one method per server call, each pairing a path and a request with the TeamRefusals table
 * that translates a refusal. Calls that need only the outcome use the plain Call; those that bring
 * back data use the generic one and hand it a function that reads the answer. When that function
 * finds nothing, even a successful answer ends as UnknownError. Call logs under the name of the
 * method that calls it, so a helper put in between would change the name in the log.
 */
using static Cellora.Teams.R7NTeamDataConverter;

namespace Cellora.Teams;

// The server that comes with the game answers 404 to GetTeamByUId, ChangeLeader and UpdateTeamMemberMetaData.
partial class R7NTeamServerConnector
{
    /// <summary>
    /// An answer without teams is a success with an empty list, because the converter doesn't give
    /// null here. The limit is applied to the answer and isn't sent to the server.
    /// </summary>
    public static Task<DBResult<TeamList>> GetTeamListAsync(string? accessToken, TeamListRequest request, int maxCount) =>
        Call<TeamListResponse, TeamList>(
            accessToken, "/teams/list", request, TeamRefusals.OfList,
            answer => ConvertTeamListResponseToTeamList(answer, maxCount));

    /// <summary>
    /// A success with a blank id becomes UnknownError, so a successful result does hold an id.
    /// </summary>
    public static Task<DBResult<TeamId>> CreateTeamAsync(string? accessToken, TeamCreateRequest request) =>
        Call<TeamCreateResponse, TeamId>(
            accessToken, "/teams/create", request, TeamRefusals.OfCreate,
            static answer => string.IsNullOrWhiteSpace(answer.teamId) ? null : new TeamId(answer.teamId));

    public static Task<DBResult> UpdateTeamAsync(string? accessToken, TeamUpdateRequest request) =>
        Call(accessToken, "/teams/update", request, TeamRefusals.OfUpdate);

    /// <summary>
    /// The converter gives null for a team record without its list of ids, which makes the call a
    /// failure.
    /// </summary>
    public static Task<DBResult<Team>> GetTeamInfoAsync(string? accessToken, TeamReadInfoRequest request) =>
        Call<TeamReadInfoResponse, Team>(accessToken, "/teams/read", request, TeamRefusals.OfRead, ConvertTeamInfoResponseToTeam);

    /// <summary>The team comes without its members.</summary>
    public static Task<DBResult<Team>> GetTeamByUIdAsync(string? accessToken, GetTeamByUIdRequest request) =>
        Call<TeamResponse, Team>(
            accessToken, "/teams/getTeamByUId", request, TeamRefusals.OfTeamByUId,
            static answer => ConvertTeamDataToTeam(answer.team));

    /// <summary>
    /// Shares its refusals with RefuseJoinAsync, so a change to OfDecision touches both.
    /// </summary>
    public static Task<DBResult> ChangeLeaderAsync(string? accessToken, TeamChangeLeaderRequest request) =>
        Call(accessToken, "/teams/changeLeader", request, TeamRefusals.OfDecision);

    public static Task<DBResult> CreateTeamMemberAsync(string? accessToken, TeamMemberCreateRequest request) =>
        Call(accessToken, "/teams/members/create", request, TeamRefusals.OfJoin);

    public static Task<DBResult<TeamMember>> GetMyTeamMemberInfoAsync(string? accessToken, MyTeamMemberReadRequest request) =>
        Call<TeamMemberReadInfoResponse, TeamMember>(
            accessToken, "/teams/members/read", request, TeamRefusals.OfMemberRead,
            static answer => ConvertTeamMemberDataToTeamMember(answer.member));

    /// <summary>
    /// Also carries a new user name, when the request was built with its second constructor.
    /// </summary>
    public static Task<DBResult> UpdateTeamMemberScoreAsync(string? accessToken, TeamMemberScoreUpdateRequest request) =>
        Call(accessToken, "/teams/members/updateScore", request, TeamRefusals.OfScore);

    public static Task<DBResult> UpdateTeamMemberRankAsync(string? accessToken, TeamMemberRankUpdateRequest request) =>
        Call(accessToken, "/teams/members/updateRank", request, TeamRefusals.OfRank);

    public static Task<DBResult> UpdateTeamMemberMetaDataAsync(string? accessToken, TeamMemberMetaDataUpdateRequest request) =>
        Call(accessToken, "/teams/members/updateMetaData", request, TeamRefusals.OfMetaData);

    public static Task<DBResult> RefuseJoinAsync(string? accessToken, RefuseJoinRequest request) =>
        Call(accessToken, "/teams/members/refuseJoin", request, TeamRefusals.OfDecision);

    /// <summary>
    /// The generic Call takes only structs as data and TeamMemberDeleteResponse is a class, so the
    /// check of the result and the logging are done here.
    /// </summary>
    public static async Task<DBResult<TeamMemberDeleteResponse>> DeleteTeamMemberAsync(
        string? accessToken, TeamMemberDeleteRequest request)
    {
        var answer = await CallRestApi<TeamMemberDeleteResponse>(accessToken, "/teams/members/delete", request);
        // If no answer came, the reason is null and the code UnknownError. A failure gets a fresh
        // empty response as its data, so callers can read newLeaderName from it without checking
        // the data for null.
        return Logged<DBResult<TeamMemberDeleteResponse>>(
            nameof(DeleteTeamMemberAsync),
            answer?.result == ResponseSuccess ? new(answer) : new(TeamRefusals.OfDelete(answer?.reason), new()));
    }
}
