namespace Cellora.Teams;

/// <summary>Shows a team with its members, and what the player may do there. It closes with a <see cref="JOIN_TYPE"/>.</summary>
[Guarded]
sealed partial class TeamInfoPopup : BasePopupHandler
{
    public const string ByTeams = "ByTeams";
    public const string BySearch = "BySearch";
    public const string ByLeaderboard = "ByLeaderboard";

    Team teamInfo;
    string whereOpen = "";

    public bool isFromLeaderboard => whereOpen == ByLeaderboard;

    bool IsOwnTeam => teamInfo.UId == Teams.MyData.TeamId;

    /// <summary>Read from the team as it is shown: the controller's copy may be older than a promotion.</summary>
    MemberRank MyRank => IsOwnTeam ? teamInfo.RankOf(Teams.MyData.UId) ?? MemberRank.None : MemberRank.None;

    /// <summary>Fetches the team first. If that fails the player is told, and nothing opens.</summary>
    public static void OpenPopup(string? teamId, string whereOpen, Action<object?>? onClose = null)
    {
        if (!TeamCalls.StopsForMaintenance())
            FetchAndShow(teamId, whereOpen, onClose).Forget();
    }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        (teamInfo, whereOpen) = (Param)param!;
        (memberBtnGroup.Active, joinBtn.Active) = (IsOwnTeam, !IsOwnTeam && Teams.IsOpen);
        joinBtn.Interactable = !Teams.IsPendingTeamId(teamInfo.UId);
        joinBtn.Text = joinBtn.Interactable ? "Join" : "Pending";
        UpdateTeamInfo();
    }

    static async Task FetchAndShow(string? teamId, string whereOpen, Action<object?>? onClose)
    {
        var fetched = await TeamCalls.Locked(Teams.GetTeamInfoAsync(teamId));
        if (fetched.IsSuccess)
        {
            TeamPopupUtility.Show(nameof(TeamInfoPopup), new Param(fetched.data, whereOpen), onClose);
            return;
        }
        MessageBoxAnim.Show(TeamCalls.UnstableText);
        Debugger.Verbose(fetched.error.ToString());
    }

    async Task OnClickJoin()
    {
        if (TeamCalls.StopsForMaintenance() || !await InputNamePopup.EnsureName())
            return;
        if (!string.IsNullOrEmpty(Teams.MyData.TeamId))
            MessageBoxAnim.Show("You must leave your team\nbefore joining a new one!", 1500);
        else if (!TeamChecks.StopsForWaitingDay())
            await JoinTeam();
    }

    async Task JoinTeam()
    {
        // Who comes from the ranking may not have opened the team panel since they earned their stars.
        await Teams.UpdateMyScoreAsync(DataContainer.Data.StarCount());
        var code = (await TeamCalls.Locked(Teams.JoinTeamAsync(teamInfo.UId!))).error;
        if (code is DBErrorCode.None or DBErrorCode.PendingJoinRequest)
            Close(code == DBErrorCode.None ? JOIN_TYPE.JOIN : JOIN_TYPE.PENDING);
        else
            TeamCalls.Tell(code, code switch
            {
                DBErrorCode.TeamIsFull => TeamCalls.FullText,
                DBErrorCode.LevelIsNotEnough => "Your level is not enough for this team!",
                DBErrorCode.NotExistTeamID => TeamCalls.UnstableText,
                _ => null,
            });
    }

    async Task OnClickEdit()
    {
        if (await TeamPopupUtility.ShowAsync(nameof(TeamEditPopup), teamInfo) is not true)
            return;
        teamInfo = Teams.TeamData with { Members = teamInfo.Members, CurrentMemberCount = teamInfo.CurrentMemberCount };
        UpdateTeamInfo();
    }

    async Task OnClickLeave()
    {
        if (await Confirms(new("Are you sure?", "Do you want to\nleave your team?", "Cancel", "Leave"), byRed: true)
            && await TeamCalls.Succeeds(Teams.LeaveTeamAsync()))
        {
            CommonFunctions.SetDateUserJoin();
            Close(JOIN_TYPE.NONE);
        }
    }

    static async Task<bool> Confirms(CommonTwoButtonPopup.Param question, bool byRed) =>
        !TeamCalls.StopsForMaintenance()
        && byRed.Equals(await TeamPopupUtility.ShowAsync(nameof(CommonTwoButtonPopup), question));

    void UpdateTeamInfo()
    {
        teamInfoHolder.Setup(teamInfo);
        editBtn.Active = MyRank >= MemberRank.CoLeader;
        var members = (teamInfo.Members ?? []).Values.Order(Comparer<TeamMember>.Create(TeamMemberExtension.Compare));
        memberList.Items = [.. members.Index()];
    }

    /// <param name="teamInfo">As it was fetched, with its members.</param>
    /// <param name="zone">Where the popup was opened.</param>
    public sealed record Param(Team teamInfo, string zone);
}
