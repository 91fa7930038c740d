using System.Globalization;

namespace Cellora.Teams;

// Founding, joining, editing and leaving. Once the team server has agreed it is done, whatever becomes of the chat lines.
partial class TeamDBController
{
    /// <summary>
    /// Among a team's metadata: the order that has founded it. It is also stored until the team is seen. So a game that sees it
    /// knows whether it owes the price: the answer may have been lost, or the player has founded it in another game.
    /// </summary>
    const string OrderKey = "R7NBand_Order";

    /// <summary>Stored: the id of a team that the player has founded, until its price is paid.</summary>
    const string UnpaidTeamKey = "R7NBand_Unpaid";

    /// <summary>The screen checks the price; it is taken here, when the team exists.</summary>
    public async Task<DBResult<Team>> CreateMyTeamAsync(
        string? teamName, string? teamDesc, int badgeIndex, int minLevel, bool isClosed)
    {
        if (RefusalForNewcomers() is { } refusal)
            return refusal;

        var metaData = Band.GetTeamMetaData(badgeIndex.ToString(CultureInfo.InvariantCulture));
        metaData[OrderKey] = OpenOrder();
        var created = await R7NTeamServerConnector.CreateTeamAsync(
            Band.AccessToken, new(Band, teamName, teamDesc, isClosed, minLevel, metaData));
        if (!created.IsSuccess)
        {
            await UpdateMyInfoAsync(); // it exists if only the answer was lost, now or at an earlier try
            if (!HasTeam())
                return created.error;
            return TeamData.Name == teamName ? new(TeamData) : new(DBErrorCode.AlreadyHasJoinedTeam, default);
        }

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
        return HasTeam() ? new(TeamData) : new(DBErrorCode.UnknownError, default); // the server denies its own team, or the game is ending
    }

    /// <returns><see cref="DBErrorCode.PendingJoinRequest"/> when a private team has been asked.</returns>
    public async Task<DBResult> JoinTeamAsync(string teamId, string? enteredFrom = null)
    {
        if (RefusalForNewcomers() is { } refusal)
            return refusal;

        Expect(teamId);
        var joined = await R7NTeamServerConnector.CreateTeamMemberAsync(Band.AccessToken, new(Band, teamId));
        DoubtList(joined.error);
        if (joined.error is not (DBErrorCode.None or DBErrorCode.UnknownError or DBErrorCode.AlreadyExistUID))
            return joined;

        // It has worked, too, if only the answer was lost, now or at an earlier try. Until the outcome can be read, an open team
        // counts as joined, and a closed one as asked.
        var team = cachedTeamInfo.UId == teamId ? cachedTeamInfo : new() { UId = teamId };
        var alreadyAsked = pendingTeamIdList;
        if (joined.IsSuccess && !team.IsClosed)
            await RefreshAsMemberOf(WithMe(MemberRank.Member, team), MemberRank.Member);
        else if (!await UpdateMyInfoAsync() && joined.IsSuccess)
            pendingTeamIdList.Add(teamId);
        if (joined.IsSuccess && Band.Rank == MemberRank.Awaiting && pendingTeamIdList.Count == 0)
            pendingTeamIdList = [.. alreadyAsked.Union([teamId])]; // this server doesn't list the teams that were asked

        if (IsPendingTeamId(teamId))
        {
            PostJoinRequest(teamId).Forget();
            return DBErrorCode.PendingJoinRequest;
        }
        if (Band.MyTeamId != teamId)
            return joined.IsSuccess ? DBErrorCode.UnknownError : joined;

        Announce(ChatSubType.Join, Band.GetMemberJoinedSystemMessage(Band.MyUserName)).Forget();
        Report(TeamLogAction.Join, enteredFrom);
        return DBErrorCode.None;
    }

    public async Task<DBResult> EditTeamAsync(int badgeIndex, string? description, bool isClosed, int minLevel)
    {
        if (RefusalForMembers() is { } refusal)
            return refusal;

        var metaData = new Dictionary<string, string> { ["badgeIndex"] = badgeIndex.ToString(CultureInfo.InvariantCulture) };
        if (Guid.TryParse(TeamData.MetaData?.GetValueOrDefault(OrderKey), out var order))
            metaData[OrderKey] = $"{order:N}"; // its founder's game may not have seen it yet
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
        var hasLeft = left.IsSuccess || await HasGoneUnanswered(Band.MyUserId!, left.error);
        if (hasLeft || left.error == DBErrorCode.UnknownError)
            IsMember = false; // whenever the team is found to be gone, it was their own doing
        if (!hasLeft)
            return left.error;

        await DeleteLine(GetHeartMessage(Band.MyUserId));
        Announce(ChatSubType.Leave, Band.GetMemberLeftSystemMessage(Band.MyUserName), teamId).Forget();
        if (wasLeader && left.data.newLeaderName is { Length: > 0 } successor)
        {
            Announce(ChatSubType.Leave, Band.GetTeamLeaderLeftSystemMessage(), teamId).Forget();
            Announce(ChatSubType.Promote, Band.GetUserBecomeNewLeaderSystemMessage(successor), teamId).Forget();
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

    /// <summary>An earlier one that was never answered goes on, for its team may still appear.</summary>
    static string OpenOrder()
    {
        if (!Preferences.Has(OrderKey))
        {
            Preferences.Set(OrderKey, $"{Guid.NewGuid():N}");
            Preferences.Save();
        }
        return Preferences.GetText(OrderKey)!;
    }

    /// <summary>
    /// After each reading of the player's team. Metadata come from whoever leads it: nobody may be made to pay for having joined.
    /// Whoever has spent the coins before they saw the team owes the price until they have as many again.
    /// </summary>
    void PayForNewTeam()
    {
        if (Band.Rank != MemberRank.Leader)
            return;

        var order = Preferences.GetText(OrderKey, fallback: null);
        var isFirstSight = order != null && order == TeamData.MetaData?.GetValueOrDefault(OrderKey);
        if (isFirstSight)
        {
            Announce(ChatSubType.Join, Band.GetMemberJoinedSystemMessage(Band.MyUserName)).Forget();
            Report(TeamLogAction.Create);
            Preferences.Delete(OrderKey);
            Preferences.Set(UnpaidTeamKey, Band.MyTeamId);
        }
        if (Preferences.GetText(UnpaidTeamKey) != Band.MyTeamId || !Band.BeforeCreateMyTeam(out _))
            return;
        Preferences.Delete(UnpaidTeamKey); // the hook saves it with the coins, also for a game that is killed
        Band.AfterCreateMyTeam(TeamData);
        if (!isFirstSight)
            Band.AfterPayingLate();
    }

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
