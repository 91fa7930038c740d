/*
 * Posts requests to the leaderboard service and reads the JSON answers. Most public methods only
 * pair a path with an answer type and hand both to Call, which settles the address and serializes
 * the body; CallRestApi then posts it, checks the reply and parses it. PlayersLeave posts by
 * itself, because only success or refusal matters there. Null means that no usable answer came,
 * but an answer that did come may still report a failure, so callers must also ask IsFailure.
 */
using System.Text.Json;
using Cellora.Account;
using Cellora.Net;

namespace Cellora.Leaderboard;

/// <summary>
/// The requests of the leaderboard service. Each ends with the answer, good or bad, or after a failure with nothing.
/// </summary>
[Guarded(GuardFamily.Background)]
static partial class BillboardBackend
{
    const string LogName = "Billboard :: Backend ::";

    /// <summary>
    /// Taken from the configuration together with the timeout by the first Call that finds an
    /// address, and kept until the app resets.
    /// </summary>
    static string? apiRootUrl;
    static float timeOutSec;

    /// <summary>
    /// A static constructor runs once, so the reset is hooked up once. Clearing the address makes
    /// the next Call read the configuration again.
    /// </summary>
    static BillboardBackend() => App.Resetting += static () => (apiRootUrl, timeOutSec) = (null, 0);

    /// <summary>
    /// The method's name serves the log only; the path is what the service sees.
    /// </summary>
    public static Task<PlayersListResponse?> PlayersList(string? token, PlayersListRequest request) =>
        Call<PlayersListResponse>(nameof(PlayersList), "/players/list", token, request);

    public static Task<BaseResponse?> PlayersUpdate(string? token, PlayersUpdateRequest request) =>
        Call<BaseResponse>(nameof(PlayersUpdate), "/players/update", token, request);

    /// <summary>Takes an account off the lists that this device has left.</summary>
    /// <returns>Whether it is off them. A refused token is a deleted account's, and says nothing of the player's session.</returns>
    public static async Task<bool> PlayersLeave(string token)
    {
        // Reads the configuration directly and leaves apiRootUrl as it is. False keeps the account
        // in LeftAccounts, so a later farewell tries again.
        if (BillboardConfig.Url is not { Length: > 0 } root)
            return false;
        // The body is empty because the token in the headers is all that tells which account is to
        // leave.
        var (error, text) = await WebRequestHelper.Post(
            root + "/players/leave", "{}", BillboardConfig.TimeOutSec, new BackendRequestHeader(token).Headers);
        // No error text means that the service has done it. An expired session counts as done too,
        // while any other error gives false.
        return string.IsNullOrEmpty(error.text) || ResponseMessages.IsSessionExpired(error, text);
    }

    public static Task<BaseResponse?> PlayersUpdateMetaData(string? token, PlayersUpdateMetaDataRequest request) =>
        Call<BaseResponse>(nameof(PlayersUpdateMetaData), "/players/updateMetaData", token, request);

    public static Task<PlayersFriendsResponse?> PlayersFriends(string? token, PlayersFriendsRequest request) =>
        Call<PlayersFriendsResponse>(nameof(PlayersFriends), "/players/friends", token, request);

    public static Task<TeamsListResponse?> TeamsList(string? token, TeamsListRequest request) =>
        Call<TeamsListResponse>(nameof(TeamsList), "/teams/list", token, request);

    public static Task<BaseResponse?> TeamsUpdate(string? token, TeamsUpdateRequest request) =>
        Call<BaseResponse>(nameof(TeamsUpdate), "/teams/update", token, request);

    public static Task<SeasonRegisterResponse?> SeasonRegister(string? token, SeasonRegisterRequest request) =>
        Call<SeasonRegisterResponse>(nameof(SeasonRegister), "/season/register", token, request);

    public static Task<SeasonGetLeaderBoardResponse?> SeasonGetLeaderBoard(string? token, SeasonGetLeaderBoardRequest request) =>
        Call<SeasonGetLeaderBoardResponse>(nameof(SeasonGetLeaderBoard), "/season/getLeaderBoard", token, request);

    public static Task<SeasonGetOngoingResponse?> SeasonGetOngoing(string? token, SeasonGetOngoingRequest request) =>
        Call<SeasonGetOngoingResponse>(nameof(SeasonGetOngoing), "/season/getOngoingSeason", token, request);

    public static Task<SeasonGetTopPlayerResponse?> SeasonGetTopPlayer(string? token, SeasonGetTopPlayerRequest request) =>
        Call<SeasonGetTopPlayerResponse>(nameof(SeasonGetTopPlayer), "/season/getTopPlayer", token, request);

    public static Task<BaseResponse?> SeasonUpdate(string? token, SeasonUpdateRequest request) =>
        Call<BaseResponse>(nameof(SeasonUpdate), "/season/update", token, request);

    /// <summary>
    /// T decides how the answer is read, and its constraint gives each answer a result and a
    /// reason.
    /// </summary>
    static async Task<T?> Call<T>(string name, string path, string? token, object request) where T : BaseResponse
    {
        // The first address holds for the whole run, so that the caches never mix two services' lists.
        if (string.IsNullOrEmpty(apiRootUrl))
            (apiRootUrl, timeOutSec) = (BillboardConfig.Url, BillboardConfig.TimeOutSec);
        // An empty address isn't held on to: nothing is sent now, and the next Call looks at the
        // configuration again. A request that can't be serialized ends here as well.
        if (apiRootUrl.Length == 0 || BillboardJsonConverter.Serialize(request) is not { } body)
            return null;

        R7NLogger.Log($"{LogName} {name} / request : {body} / url : {apiRootUrl}{path}");
        return await CallRestApi<T>(apiRootUrl + path, body, new BackendRequestHeader(token).Headers);
    }

    /// <summary>
    /// Relies on Call having set timeOutSec, which comes from the field and not from a parameter.
    /// </summary>
    static async Task<T?> CallRestApi<T>(string apiUrl, string paramJsonStr, Dictionary<string, string> headers)
        where T : BaseResponse
    {
        var (error, text) = await WebRequestHelper.Post(apiUrl, paramJsonStr, timeOutSec, headers);
        R7NLogger.Log($"{LogName} error text : {error.text}");
        // A reply that fails this check is never parsed, so an error page can't be taken for a
        // list.
        if (!BackendAnswer.Validate(LogName, error, text))
            return null;
        try
        {
            // Parsed on a worker, so that a long list doesn't hold up the caller's thread. Text
            // that the validator turns down gives null without an exception.
            return await Worker.Run(() => JsonValidator.Validate(text) ? Json.Read<T>(text, Json.Plain) : null);
        }
        catch (JsonException failure)
        {
            // Text that passed the validator but doesn't fit T ends up here. It is reported with
            // its address, and the caller gets null as after a failed request.
            Assertion.Check(false, $"{apiUrl}::fail deserialize : {failure.Message}");
            return null;
        }
    }
}
