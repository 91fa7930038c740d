namespace Cellora.Teams;

/// <summary>Shows a team with its members, and what the player may do there. It closes with a <see cref="JOIN_TYPE"/>.</summary>
[Guarded]
sealed partial class TeamInfoPopup : BasePopupHandler
{
    public const string ByTeams = "ByTeams";
    public const string BySearch = "BySearch";
    public const string ByLeaderboard = "ByLeaderboard";

    const string SecondTeamText = "You must leave your team\nbefore joining a new one!";
    const string EndedText = "This team no longer exists";

    Team fetchedTeam;
    string whereOpen = "";
    bool wasOwnTeam;

    public bool isFromLeaderboard => whereOpen == ByLeaderboard;

    /// <summary>The player's own is the controller's, so that no screen shows or saves an older one.</summary>
    Team TeamInfo => IsOwnTeam ? Teams.TeamData : fetchedTeam;

    bool IsOwnTeam => fetchedTeam.UId == Teams.TeamData.UId;

    MemberRank MyRank => IsOwnTeam ? TeamInfo.RankOf(Teams.MyData.UId) ?? MemberRank.None : MemberRank.None;

    /// <summary>Fetches the team first. If that fails the player is told, and nothing opens.</summary>
    /// <param name="onClose">Also hears of a team that has ended.</param>
    public static void OpenPopup(string? teamId, string whereOpen, Action<object?>? onClose = null)
    {
        if (!TeamCalls.StopsForMaintenance())
            FetchAndShow(teamId, whereOpen, onClose).Forget();
    }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        (fetchedTeam, whereOpen) = (Param)param!;
        UpdateTeamInfo();
        if (Teams.IsPendingTeamId(fetchedTeam.UId))
            Teams.UpdateMyInfoAsync().Forget(); // if the leader was cut off, nobody has told us the answer
    }

    protected override void OnEnabled() => TeamDBController.OnMyDataValueChanged.AddListener(OnMyDataChanged);

    protected override void OnDisabled() => TeamDBController.OnMyDataValueChanged.RemoveListener(OnMyDataChanged);

    static async Task FetchAndShow(string? teamId, string whereOpen, Action<object?>? onClose)
    {
        var fetched = await TeamCalls.Locked(Teams.GetTeamInfoAsync(teamId));
        if (fetched.IsSuccess)
        {
            TeamPopupUtility.Show(nameof(TeamInfoPopup), new Param(fetched.data, whereOpen), onClose);
            return;
        }
        if (fetched.error == DBErrorCode.NotExistTeamID)
        {
            TeamCalls.Tell(fetched.error, EndedText);
            onClose?.Invoke(JOIN_TYPE.ENDED);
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
            MessageBoxAnim.Show(SecondTeamText, 1500);
        else if (!TeamChecks.StopsForWaitingDay())
            await JoinTeam();
    }

    async Task JoinTeam()
    {
        // A player who comes from the ranking may not have opened the team panel since they earned their stars.
        await Teams.UpdateMyScoreAsync(DataContainer.Data.StarCount());
        var code = (await TeamCalls.Locked(Teams.JoinTeamAsync(fetchedTeam.UId!))).error;
        if (code is DBErrorCode.TeamIsFull or DBErrorCode.LevelIsNotEnough or DBErrorCode.KickedMemberID)
            await ShowReason();
        TeamCalls.Tell(code, code switch
        {
            DBErrorCode.TeamIsFull => TeamCalls.FullText,
            DBErrorCode.AlreadyExistUID => SecondTeamText, // joined in another game
            DBErrorCode.LevelIsNotEnough => "You need more stars for this team!",
            DBErrorCode.NotExistTeamID => EndedText,
            _ => null,
        });
        JOIN_TYPE? outcome = code switch
        {
            DBErrorCode.None => JOIN_TYPE.JOIN,
            DBErrorCode.PendingJoinRequest => JOIN_TYPE.PENDING,
            DBErrorCode.NotExistTeamID => JOIN_TYPE.ENDED,
            _ => null,
        };
        if (outcome != null)
            Close(outcome);
    }

    /// <summary>The team has changed since the popup was opened: what it shows would belie the refusal.</summary>
    async Task ShowReason()
    {
        var fetched = await TeamCalls.Locked(Teams.GetTeamInfoAsync(fetchedTeam.UId, forceUpdate: true));
        if (!fetched.IsSuccess)
            return;
        fetchedTeam = fetched.data;
        UpdateTeamInfo();
    }

    async Task OnClickEdit()
    {
        if (await TeamPopupUtility.ShowAsync(nameof(TeamEditPopup), TeamInfo) is true)
            UpdateTeamInfo();
    }

    async Task OnClickLeave()
    {
        const string message = "Do you want to\nleave your team?\n\nYou can join or create another\nonly after 24 hours.";
        if (!await Confirms(new("Are you sure?", message, "Cancel", "Leave"), byRed: true))
            return;

        var code = (await TeamCalls.Locked(Teams.LeaveTeamAsync())).error;
        if (code == DBErrorCode.None || (code == DBErrorCode.UnknownError && !await TeamCalls.Locked(IsStillMember())))
            CommonFunctions.SetDateUserJoin();
        TeamCalls.Tell(code);
        if (code == DBErrorCode.None)
            Close(JOIN_TYPE.NONE);
    }

    /// <summary>Without an answer they may have left all the same. If the server doesn't tell that either, they wait a day.</summary>
    static async Task<bool> IsStillMember() => await Teams.UpdateMyInfoAsync() && Teams.HasTeam();

    static async Task<bool> Confirms(CommonTwoButtonPopup.Param question, bool byRed) =>
        !TeamCalls.StopsForMaintenance()
        && byRed.Equals(await TeamPopupUtility.ShowAsync(nameof(CommonTwoButtonPopup), question));

    /// <summary>Whoever has left the team, here or in another game, or was kicked out, finds nothing here.</summary>
    void OnMyDataChanged(User user, Team team)
    {
        if (!wasOwnTeam || IsOwnTeam)
        {
            UpdateTeamInfo();
            return;
        }
        foreach (var popup in PopupManager.GetOpenedPopups.SkipWhile(popup => popup != this).Reverse().ToList())
            PopupManager.ClosePopup(popup, popup == this ? JOIN_TYPE.NONE : null);
    }

    void UpdateTeamInfo()
    {
        var team = TeamInfo;
        (memberBtnGroup.Active, joinBtn.Active) = (wasOwnTeam = IsOwnTeam, !IsOwnTeam && Teams.IsOpen);
        var isPending = Teams.IsPendingTeamId(team.UId);
        joinBtn.Text = isPending ? "Pending" : "Join";
        joinBtn.Interactable = !isPending && team.BlackList?.Contains(Teams.MyData.UId!) != true;
        teamInfoHolder.Setup(team);
        editBtn.Active = MyRank >= MemberRank.CoLeader;
        var members = (team.Members ?? []).Values.Order(Comparer<TeamMember>.Create(TeamMemberExtension.Compare));
        memberList.Items = [.. members.Index()];
    }

    /// <param name="teamInfo">As it was fetched, with its members.</param>
    /// <param name="zone">Where the popup was opened.</param>
    public sealed record Param(Team teamInfo, string zone);
}
