/*
 * Puts the season requests of BillboardBackend behind one set of checks. Each method wraps its
 * request in a delegate and names the texts it can't do without. AskSeason waits for the account,
 * checks those texts, sends the request and turns a failed answer into null, so callers need only
 * test for null.
 */
using Cellora.Account;
using static Cellora.Leaderboard.BillboardBackend;

namespace Cellora.Leaderboard;

// Rankings by season. The service offers them; no screen shows one yet. Each gives a good answer, or none.
partial class BillboardHelper
{
    public static Task<SeasonGetOngoingResponse?> GetSeasonOngoing() =>
        AskSeason(nameof(GetSeasonOngoing), static token => SeasonGetOngoing(token, new()));

    public static Task<SeasonGetTopPlayerResponse?> GetSeasonTopPlayer(int count) =>
        AskSeason(nameof(GetSeasonTopPlayer), token => SeasonGetTopPlayer(token, new(count)));

    /// <summary>
    /// Only the season's id is checked; the country is passed on as it is.
    /// </summary>
    public static Task<SeasonGetLeaderBoardResponse?> GetSeasonLeaderBoard(string seasonId, string country) => AskSeason(
        nameof(GetSeasonLeaderBoard), token => SeasonGetLeaderBoard(token, new(seasonId, country)), (seasonId, nameof(seasonId)));

    public static Task<SeasonRegisterResponse?> RegisterSeason(
        string seasonId, string country, string name, Dictionary<string, object?>? metaData) => AskSeason(
        nameof(RegisterSeason), token => SeasonRegister(token, new(seasonId, country, name, metaData)),
        (seasonId, nameof(seasonId)), (name, nameof(name)));

    public static Task<BaseResponse?> UpdateSeason(
        string seasonId, string country, string name, int score, Dictionary<string, object?>? metaData) => AskSeason(
        nameof(UpdateSeason), token => SeasonUpdate(token, new(seasonId, country, name, score, metaData)),
        (seasonId, nameof(seasonId)), (name, nameof(name)));

    /// <summary>
    /// Each pair in needed holds a value and its name for the report; calls without such texts
    /// leave it empty.
    /// </summary>
    static async Task<T?> AskSeason<T>(string methodName, Func<string?, Task<T?>> send, params (string, string)[] needed)
        where T : BaseResponse
    {
        if (!await TaloranHelper.WaitReady())
            return null;
        // An empty seasonId given to GetSeasonLeaderBoard is reported with both names,
        // "GetSeasonLeaderBoard : seasonId is NullOrEmpty".
        foreach (var (value, what) in needed)
            CheckGiven(value, what, methodName);
        // The token is handed over only now, after the wait, so the delegate can't hold one from
        // before the login.
        var answer = await send(TaloranHelper.AccessToken);
        // Also logs the outcome, with the service's reason if it reported a failure.
        return ValidateResponse(answer, methodName) ? answer : null;
    }
}
