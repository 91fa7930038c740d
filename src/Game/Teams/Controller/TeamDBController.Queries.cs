using System.Runtime.CompilerServices;

namespace Cellora.Teams;

// Reading teams. The two caches keep the answer to the newest request: an older one that comes later only goes to its caller.
partial class TeamDBController
{
    Team cachedTeamInfo;
    DateTime teamInfoCachingExpiredTime;
    int teamInfoRequests;

    TeamList cachedTeamList = new([]);
    DateTime teamListCachingExpiredTime;
    int teamListRequests;

    /// <summary>What is read of the player's own team is their <see cref="TeamData"/> from then on.</summary>
    public async Task<DBResult<Team>> GetTeamInfoAsync(string? teamId, bool forceUpdate = false)
    {
        if (!IsTeamDBValid)
            return DBErrorCode.NoInternetConnection;

        Expect(teamId);
        if (!forceUpdate && cachedTeamInfo.UId == teamId && IsFresh(teamInfoCachingExpiredTime, Band.TeamInfoCachingTimeSpan))
            return new(teamId == TeamData.UId ? TeamData : cachedTeamInfo);

        var number = ++teamInfoRequests;
        var result = await R7NTeamServerConnector.GetTeamInfoAsync(Band.AccessToken, new(teamId));
        if (result.IsSuccess && number == teamInfoRequests)
        {
            cachedTeamInfo = result.data;
            teamInfoCachingExpiredTime = ExpiryAfter(Band.TeamInfoCachingTimeSpan);
            if (result.data.UId == Band.MyTeamId)
                TeamData = result.data;
        }
        DoubtList(result.error);
        Say($"GetTeamInfoAsync :: teamId: {teamId}, error: {result.error}");
        return result;
    }

    /// <summary>A list may have been read long before one of its teams.</summary>
    public Team AsLastRead(Team team) => team.UId == cachedTeamInfo.UId ? cachedTeamInfo : team;

    /// <summary>One list is cached, whatever the country and the count.</summary>
    /// <param name="country">Without one, the player's own.</param>
    public async Task<DBResult<TeamList>> GetTeamListAsync(string? country, int maxCount, bool forceUpdate = false)
    {
        if (!IsTeamDBValid)
            return DBErrorCode.NoInternetConnection;
        if (!forceUpdate && IsFresh(teamListCachingExpiredTime, Band.TeamListCachingTimeSpan))
            return new(cachedTeamList);

        var number = ++teamListRequests;
        var result = await SearchTeamAsync("", country, maxCount);
        if (result.IsSuccess && number == teamListRequests)
        {
            cachedTeamList = result.data;
            teamListCachingExpiredTime = ExpiryAfter(Band.TeamListCachingTimeSpan);
        }
        Say($"GetTeamListAsync :: error: {result.error}");
        return result;
    }

    /// <summary>Teams that have kicked the player out are not among them.</summary>
    public async Task<DBResult<TeamList>> SearchTeamAsync(string? teamName, string? country, int maxCount)
    {
        if (!IsTeamDBValid)
            return DBErrorCode.NoInternetConnection;

        var found = await R7NTeamServerConnector.GetTeamListAsync(
            Band.AccessToken, new(country ?? Band.CurrentLocale, teamName), maxCount);
        return new(found.error, new(found.data.Teams.FindAll(team => team.BlackList?.Contains(Band.MyUserId!) != true)));
    }

    public async Task<DBResult<Team>> GetTeamByUIdAsync(string? teamUId)
    {
        if (!IsTeamDBValid)
            return DBErrorCode.NoInternetConnection;

        Expect(teamUId);
        return await R7NTeamServerConnector.GetTeamByUIdAsync(Band.AccessToken, new(teamUId));
    }

    /// <summary>The cached list may still offer a team that has ended.</summary>
    void DoubtList(DBErrorCode code)
    {
        if (code == DBErrorCode.NotExistTeamID)
            teamListCachingExpiredTime = default;
    }

    /// <summary>More time left than the whole span means that the clock was put back, as when it is first set.</summary>
    static bool IsFresh(DateTime expiry, TimeSpan span, [CallerMemberName] string operation = "")
    {
        var left = expiry - GetServerTime();
        if (left <= TimeSpan.Zero || left > span)
            return false;
        Say($"{operation} :: return cached results, Caching will expire after {left.Seconds} sec..");
        return true;
    }

    static DateTime ExpiryAfter(TimeSpan span, [CallerMemberName] string operation = "")
    {
        Say($"{operation} :: update cache, Caching will expire after {span.Seconds} sec..");
        return GetServerTime() + span;
    }
}
