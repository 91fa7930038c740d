using System.Globalization;

namespace Cellora.Teams;

// Founding, joining, editing and leaving. Once the team server has agreed it is done, whatever becomes of the chat lines.
partial class TeamDBController
{
    /// <summary>The screen checks the price; it is taken here, when the team exists.</summary>
    public async Task<DBResult<Team>> CreateMyTeamAsync(
        string? teamName, string? teamDesc, int badgeIndex, int minLevel, bool isClosed)
    {
        if (RefusalForNewcomers() is { } refusal)
            return refusal;

        var metaData = Band.GetTeamMetaData(badgeIndex.ToString(CultureInfo.InvariantCulture));
        var created = await R7NTeamServerConnector.CreateTeamAsync(
            Band.AccessToken, new(Band, teamName, teamDesc, isClosed, minLevel, metaData));
        if (!created.IsSuccess)
            return created.error;

        var founded = WithMe(MemberRank.Leader, new()
        {
            UId = created.data.value,
            Name = teamName,
            Description = teamDesc,
            BadgeIndex = badgeIndex,
            MinLevel = minLevel,
            IsClosed = isClosed,
            MetaData = metaData,
            Country = Band.CurrentLocale,
        });
        await RefreshAsMemberOf(founded, MemberRank.Leader);
        if (!HasTeam()) // the server denies the team that it has just made, or the game is ending: nothing is charged
            return DBErrorCode.UnknownError;

        Announce(ChatSubType.Join, Band.GetMemberJoinedSystemMessage(Band.MyUserName)).Forget();
        Report(TeamLogAction.Create);
        Band.AfterCreateMyTeam(TeamData);
        return new(TeamData);
    }

    /// <returns><see cref="DBErrorCode.PendingJoinRequest"/> when a private team has been asked.</returns>
    public async Task<DBResult> JoinTeamAsync(string teamId, string? enteredFrom = null)
    {
        if (RefusalForNewcomers() is { } refusal)
            return refusal;

        Expect(teamId);
        var joined = await R7NTeamServerConnector.CreateTeamMemberAsync(Band.AccessToken, new(Band, teamId));
        if (!joined.IsSuccess)
            return joined;
        var member = await R7NTeamServerConnector.GetMyTeamMemberInfoAsync(Band.AccessToken, new());
        if (!member.IsSuccess)
            return member.error;

        var rank = member.data.Rank;
        if (!Holds(rank != MemberRank.None, "JoinTeamAsync : Unknown rank"))
            return DBErrorCode.UnknownError;
        if (rank == MemberRank.Awaiting)
        {
            PostJoinRequest(teamId).Forget();
            pendingTeamIdList.Add(teamId);
            return DBErrorCode.PendingJoinRequest;
        }

        await RefreshAsMemberOf(WithMe(rank, cachedTeamInfo.UId == teamId ? cachedTeamInfo : new() { UId = teamId }), rank);
        Announce(ChatSubType.Join, Band.GetMemberJoinedSystemMessage(Band.MyUserName)).Forget();
        Report(TeamLogAction.Join, enteredFrom);
        return DBErrorCode.None;
    }

    public async Task<DBResult> EditTeamAsync(int badgeIndex, string? description, bool isClosed, int minLevel)
    {
        if (RefusalForMembers() is { } refusal)
            return refusal;

        var metaData = new Dictionary<string, string> { ["badgeIndex"] = badgeIndex.ToString(CultureInfo.InvariantCulture) };
        var result =
            await R7NTeamServerConnector.UpdateTeamAsync(Band.AccessToken, new(Band, description, isClosed, minLevel, metaData));
        if (!result.IsSuccess)
            return result;

        TeamData = TeamData with { BadgeIndex = badgeIndex, Description = description, MinLevel = minLevel, IsClosed = isClosed };
        Report(TeamLogAction.Edit);
        return result;
    }

    public async Task<DBResult> LeaveTeamAsync()
    {
        if (RefusalForMembers() is { } refusal)
            return refusal;

        var (teamId, wasLeader) = (Band.MyTeamId, Band.Rank == MemberRank.Leader);
        var left = await R7NTeamServerConnector.DeleteTeamMemberAsync(Band.AccessToken, new(Band, kicked: false));
        if (!left.IsSuccess)
            return left.error;

        await DeleteLine(GetHeartMessage(Band.MyUserId));
        Announce(ChatSubType.Leave, Band.GetMemberLeftSystemMessage(Band.MyUserName)).Forget();
        if (wasLeader && left.data.newLeaderName is { Length: > 0 } successor)
        {
            Announce(ChatSubType.Leave, Band.GetTeamLeaderLeftSystemMessage()).Forget();
            Announce(ChatSubType.Promote, Band.GetUserBecomeNewLeaderSystemMessage(successor)).Forget();
        }
        R7NChatServerConnector.LeaveTeamChatAsync(teamId).Forget();
        Report(TeamLogAction.Leave);
        await RefreshAsTeamless();
        return DBErrorCode.None;
    }

    /// <summary>Nothing changes here until the next refresh.</summary>
    public Task<DBResult> ChangeLeaderAsync(string? teamUId, string? userUId)
    {
        Expect(teamUId);
        Expect(userUId);
        return R7NTeamServerConnector.ChangeLeaderAsync(Band.AccessToken, new(teamUId, userUId));
    }

    [NonTryCatchable]
    DBErrorCode? RefusalForNewcomers() =>
        !IsTeamDBValid ? DBErrorCode.NoInternetConnection : HasTeam() ? DBErrorCode.AlreadyHasJoinedTeam : null;

    /// <summary>In that team's room the player also hears the answer.</summary>
    async Task PostJoinRequest(string teamId)
    {
        var text = Band.GetJoinRequestSystemMessage(Band.MyUserName);
        await R7NChatServerConnector.EnterTeamChatAsync(teamId);
        await R7NChatServerConnector.SendChatAsync(teamId, Band.MyUserId, Band.MyUserName, ChatType.JoinRequest, text);
    }

    /// <summary>What the team must look like now that the player is in it.</summary>
    Team WithMe(MemberRank rank, Team team)
    {
        var me = new TeamMember
        {
            UserId = Band.MyUserId,
            UserName = Band.MyUserName,
            Level = Band.Level,
            Crown = Band.Crown,
            TeamId = team.UId,
            Rank = rank,
        };
        var members = new Dictionary<string, TeamMember>(team.Members ?? []) { [me.UserId!] = me };
        return team with
        {
            Members = members,
            CurrentMemberCount = members.Count,
            MaxMemberCount = team.MaxMemberCount > 0 ? team.MaxMemberCount : R7NTeamDataConverter.UsualCapacity,
            BlackList = team.BlackList ?? [],
            MetaData = team.MetaData ?? [],
        };
    }
}
