namespace Cellora.Teams;

// What leaders do with other players.
partial class TeamDBController
{
    public async Task<DBResult> PromoteMemberAsync(string memberId)
    {
        if (!IsTeamDBValid)
            return DBErrorCode.NoInternetConnection;

        Expect(memberId);
        var result = await SetRank(memberId, MemberRank.CoLeader);
        if (result.IsSuccess)
            Report(TeamLogAction.Promote);
        return result;
    }

    public async Task<DBResult> DemoteMemberAsync(string memberId)
    {
        if (!IsTeamDBValid)
            return DBErrorCode.NoInternetConnection;

        Expect(memberId);
        return await SetRank(memberId, MemberRank.Member);
    }

    public async Task<DBResult> KickMemberAsync(string memberId, string? memberName)
    {
        if (!IsTeamDBValid)
            return DBErrorCode.NoInternetConnection;

        Expect(memberId);
        Expect(memberName);
        var result = await R7NTeamServerConnector.DeleteTeamMemberAsync(Band.AccessToken, new(Band, memberId, kicked: true));
        if (!result.IsSuccess && !await HasGoneUnanswered(memberId, result.error))
            return result.error;

        R7NChatServerConnector.KickAsync(Band.MyTeamId, memberId).Forget();
        DeleteLine(GetHeartMessage(memberId)).Forget();
        Announce(ChatSubType.Kicked, Band.GetMemberKickedOutSystemMessage(memberName, Band.MyUserName)).Forget();
        TeamData.Members?.Remove(memberId);
        Report(TeamLogAction.Kick, memberId);
        return DBErrorCode.None;
    }

    /// <summary>The request stays in the chat while it may yet be granted, as when the team is full.</summary>
    public async Task<DBResult> AcceptJoinRequestAsync(ChatMessage chatMessage)
    {
        if (!IsTeamDBValid)
            return DBErrorCode.NoInternetConnection;

        var (applicantId, applicant) = (chatMessage.SenderId, chatMessage.Sender);
        var result = await SetRank(applicantId!, MemberRank.Member);
        if (result.error is not (DBErrorCode.None or DBErrorCode.NotExistUserID or DBErrorCode.AlreadyHasJoinedTeam))
            return result;

        await R7NChatServerConnector.ResponsePrivateTeamEnterAsync(Band.MyTeamId, applicantId, result.IsSuccess);
        await DeleteLine(chatMessage);
        if (!result.IsSuccess)
            return result;

        // In the new member's name: by this line their game learns that it has a team.
        await R7NChatServerConnector.SendChatAsync(
            Band.MyTeamId, applicantId, applicant, ChatType.System,
            Band.GetMemberAcceptedSystemMessage(applicant, Band.MyUserName), ChatSubType.AcceptJoin);
        await Announce(ChatSubType.Join, Band.GetMemberJoinedSystemMessage(applicant));
        return result;
    }

    /// <summary>
    /// The request goes whatever the server says, so that one that has lapsed can be put away too. If it says nothing, it is asked
    /// again: perhaps only the answer was lost. After a second silence the applicant may still be waiting.
    /// </summary>
    public async Task<DBResult> DeclineJoinRequestAsync(ChatMessage chatMessage)
    {
        if (!IsTeamDBValid)
            return DBErrorCode.NoInternetConnection;

        var result = await Refuse();
        if (result.error == DBErrorCode.UnknownError)
            result = await Refuse();
        if (result.error == DBErrorCode.UnknownError)
            return result;

        R7NChatServerConnector.ResponsePrivateTeamEnterAsync(Band.MyTeamId, chatMessage.SenderId, result: false).Forget();
        DeleteLine(chatMessage).Forget();
        Report(TeamLogAction.Decline);
        return result;

        Task<DBResult> Refuse() =>
            R7NTeamServerConnector.RefuseJoinAsync(Band.AccessToken, new(Band.MyTeamId, chatMessage.SenderId));
    }

    async Task<DBResult> SetRank(string memberId, MemberRank rank)
    {
        var result = await R7NTeamServerConnector.UpdateTeamMemberRankAsync(Band.AccessToken, new(Band, memberId, rank));
        if (result.error is DBErrorCode.UnknownError or DBErrorCode.AlreadyHasJoinedTeam
            && (await ReadTeam()).data.Members?.GetValueOrDefault(memberId).Rank == rank)
            result = DBErrorCode.None; // only the answer was lost, now or at an earlier try
        if (result.IsSuccess && TeamData.Members is { } members && members.TryGetValue(memberId, out var member))
            members[memberId] = member with { Rank = rank };
        return result;
    }

    /// <summary>
    /// Whether the server has taken them out of the team, and only its answer was lost. The last to leave takes the team along.
    /// </summary>
    async Task<bool> HasGoneUnanswered(string memberId, DBErrorCode code)
    {
        if (code != DBErrorCode.UnknownError)
            return false;
        var team = await ReadTeam();
        return team.IsSuccess ? team.data.Members?.ContainsKey(memberId) == false : team.error == DBErrorCode.NotExistTeamID;
    }

    Task<DBResult<Team>> ReadTeam() => R7NTeamServerConnector.GetTeamInfoAsync(Band.AccessToken, new(Band.MyTeamId));
}
