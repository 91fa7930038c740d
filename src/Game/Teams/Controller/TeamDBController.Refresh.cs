using Cellora.Account;

namespace Cellora.Teams;

// The player's own standing, as the server has it.
partial class TeamDBController
{
    /// <summary>Followed by the account's id.</summary>
    const string MemberKey = "R7NBand_Member_";

    int refreshes;
    Task<bool>? newestRefresh;

    /// <summary>Whose team and chat these are.</summary>
    string? accountId;

    /// <summary>
    /// The server has told in this run whether the account has a team. Before that neither a team nor the lack of one is true.
    /// </summary>
    public bool IsLoaded { get; private set; }

    /// <summary>The newest refresh got no answer. What is known may be old, and the chat tells no news twice.</summary>
    public bool IsBehind { get; private set; }

    /// <summary>The player has a team, as far as they know. Stored, for they may be kicked out while the game is closed.</summary>
    bool IsMember
    {
        get => Preferences.Has(MemberKey + Band.MyUserId);
        set
        {
            if (value == IsMember)
                return;
            if (value)
                Preferences.Set(MemberKey + Band.MyUserId, 1);
            else
                Preferences.Delete(MemberKey + Band.MyUserId);
            Preferences.Save();
        }
    }

    bool HasLostTeam => IsLoaded && Band.MyTeamId == "" && IsMember;

    /// <summary>Reads the player's record and team anew. Of refreshes that overlap the newest counts for all.</summary>
    /// <returns>False when the server could not tell; then nothing has changed.</returns>
    public Task<bool> UpdateMyInfoAsync() => IsTeamDBValid ? newestRefresh = Refresh(++refreshes) : Task.FromResult(false);

    public void OnMyDataChanged()
    {
        var user = MyData;
        if (!Holds(!string.IsNullOrEmpty(user.UId), "OnMyDataChanged MyData.UId can't be null"))
            return;
        Say($"OnMyDataChanged userId: {user.UId}, teamId: {user.TeamId}");
        myDataChanged.InvokeImmediately(user, TeamData);
        if (user.TeamId != "")
            IsMember = true;
        else if (HasLostTeam)
            TellOfLoss().Forget();
    }

    /// <summary>
    /// They count as a member until the words are there. If the game ends before, Team or the ranking brings them when it is next
    /// opened.
    /// </summary>
    async Task TellOfLoss()
    {
        await Frames.Until(() => Band.IsPlayerLooking);
        if (!HasLostTeam)
            return;
        IsMember = false;
        Band.AfterLosingTeam();
    }

    /// <summary>A login may bring another account, and a chat connection stays with the one that has opened it.</summary>
    void OnSignedIn(LoginResult result, LoginBridge.TYPE type)
    {
        if (accountId == TaloranHelper.UserId)
            return;
        accountId = TaloranHelper.UserId;
        R7NChatServerConnector.DisconnectAsync().Forget();
        BecomeTeamless();
        IsLoaded = false;
        RefreshAndConnect().Forget();
    }

    /// <summary>In this order: a connection enters the rooms of the teams whose answer the player is known to wait for.</summary>
    async Task RefreshAndConnect()
    {
        await UpdateMyInfoAsync();
        await ManuallyConnectSocketAsync();
    }

    async Task<bool> Refresh(int number)
    {
        IsBehind = false;
        var member = await R7NTeamServerConnector.GetMyTeamMemberInfoAsync(Band.AccessToken, new());
        var team = member is { IsSuccess: true, data.Rank: >= MemberRank.Member }
            ? await R7NTeamServerConnector.GetTeamInfoAsync(Band.AccessToken, new(member.data.TeamId))
            : new(member.error, default);
        if (number != refreshes)
            return await newestRefresh!;
        if (!localInitialized)
            return false;

        switch (team.error)
        {
            case DBErrorCode.None:
                Adopt(member.data, team.data);
                break;
            case DBErrorCode.NotExistUserID or DBErrorCode.NotExistTeamID:
                BecomeTeamless();
                break;
            default:
                var call = member.IsSuccess ? "GetTeamInfoAsync" : "GetMyTeamMemberInfoAsync";
                Warn($"UpdateMyInfoAsync : {call} failed, error: {team.error}");
                IsBehind = true;
                return false;
        }
        IsLoaded = true;
        PayForNewTeam();
        OnMyDataChanged();
        return true;
    }

    /// <summary>
    /// After the server has taken the player into a team. If it then falls silent they are in it all the same, with as much of it
    /// as we know.
    /// </summary>
    async Task RefreshAsMemberOf(Team known, MemberRank rank)
    {
        if (await UpdateMyInfoAsync() || !localInitialized || HasTeam())
            return;

        Band.Rank = rank;
        EnterTeam(known);
        PayForNewTeam();
        OnMyDataChanged();
    }

    /// <summary>After the server has taken the player out of their team. They are out, also if it then falls silent.</summary>
    async Task RefreshAsTeamless()
    {
        if (await UpdateMyInfoAsync())
            return;
        BecomeTeamless();
        OnMyDataChanged();
    }

    [NonTryCatchable]
    void Adopt(TeamMember member, Team team)
    {
        if (HasChangedTeam(member))
            BecomeTeamless();
        (Band.Rank, Band.MyUserName) = (member.Rank, member.UserName ?? "");
        (Band.Level, Band.Crown, Band.HelpCount) = (member.Level, member.Crown, member.HelpCount);
        if (member.Rank >= MemberRank.Member)
            EnterTeam(team);
        else if (member.Rank == MemberRank.Awaiting)
            ForgetTeam(stillPending: member.PendingTeamList ?? []);
    }

    /// <summary>On another device, say. The old team's lines must not pass for the new one's log.</summary>
    bool HasChangedTeam(TeamMember member) => Band.MyTeamId != ""
        && (member.Rank == MemberRank.Awaiting || (member.Rank >= MemberRank.Member && member.TeamId != Band.MyTeamId));

    void EnterTeam(Team team)
    {
        pendingTeamIdList.Clear();
        (TeamData, Band.MyTeamId, Band.MyTeamName) = (team, team.UId ?? "", team.Name ?? "");
        ConnectChatRoom();
    }

    void BecomeTeamless()
    {
        Band.Rank = MemberRank.None;
        R7NChatServerConnector.ClearTeamChatCache();
        if (HasTeam())
            teamListCachingExpiredTime = default; // it may offer the team that has just kicked them out
        ForgetTeam(stillPending: []);
    }

    void ForgetTeam(List<string> stillPending)
    {
        (pendingTeamIdList, Chats) = (stillPending, []);
        (unheardLines, hasLostLine) = ([], false);
        (Band.MyTeamId, Band.MyTeamName) = ("", "");
        ClearTeamData();
    }
}
