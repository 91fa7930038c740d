using System.Numerics;

namespace Cellora.Leaderboard;

/// <summary>The ranking screen: it ties the tabs, the list, its states and the team bubble together.</summary>
[Guarded]
sealed partial class LeaderboardRoot
    : Component, ILeaderboardGroupButtonListener, ILeaderboardItemClickListener, ILeaderboardStateListener
{
    Group currentGroup = Group.Players;
    SubGroup currentSubGroup = SubGroup.Local;
    bool isOutdated;

    protected override void OnEnabled() => BillboardHelper.OnListsOutdated += Reload;

    protected override void OnDisabled()
    {
        BillboardHelper.OnListsOutdated -= Reload;
        leaderboard.Deactivate();
        showTeamBubble.Dismiss();
    }

    /// <summary>The screen opens with the group that was chosen last, and always with the player's own country.</summary>
    public void Refresh() => ChangeLeaderboard(currentGroup, SubGroup.Local);

    /// <summary>Marks the tabs of the board that it has opened with.</summary>
    public void SetInitPage() => groupBtnHandler.RedrawToggles(currentGroup, currentSubGroup);

    public void OnClickGroupButton(GroupButton btn) => ChangeLeaderboard(btn.GroupType, btn.DefaultSubGroupType);

    public void OnClickSubGroupButton(SubGroupButton btn) => ChangeLeaderboard(currentGroup, btn.SubGroupType);

    public void OnClickLeaderboardItem(BillboardItemData data, Vector2 pos)
    {
        var teamId = (data as BillboardUserItemDataBase)?.TeamId ?? (data as BillboardTeamItemData)?.TeamId;
        if (string.IsNullOrEmpty(teamId))
            return;
        showTeamBubble.Strip = leaderboard.Strip;
        showTeamBubble.ShowWithData(pos, teamId);
    }

    public void OnClickMyLeaderboardItem(BillboardItemData data, Vector2 pos) => leaderboard.ScrollToItem(data.Rank - 1);

    public void OnChangeLeaderboardState(LeaderboardState state) => stateIndicator.ChangeState(state);

    static void OnClickShowTeamBubble(object? data) => ExternalFunctionsDelegate.ShowTeamInfoPopup(data as string);

    void ChangeLeaderboard(Group groupType, SubGroup subGroupType)
    {
        leaderboard.Abandon();
        stateIndicator.ChangeState(LeaderboardState.Loading);
        showTeamBubble.HideImmediately();
        (currentGroup, currentSubGroup) = (groupType, subGroupType);
        leaderboard.Redraw(groupType, subGroupType);
    }

    void OnLoadDone(int rowCount)
    {
        showTeamBubble.HideImmediately(); // another row may stand there now
        var isAlone = currentGroup == Group.Friends && rowCount == 1 && LeaderboardDataHelper.HasRank;
        if (leaderboard.State == LeaderboardState.Connected && (rowCount == 0 || isAlone))
            stateIndicator.ShowEmpty(currentGroup);
        else
            stateIndicator.ChangeState(leaderboard.State);
        if (isOutdated)
            Reload();
    }

    /// <summary>
    /// What the screen shows stays until the new rows are there. If it still waits for a list, that one is shown first.
    /// </summary>
    void Reload()
    {
        isOutdated = leaderboard.State == LeaderboardState.Loading;
        if (!isOutdated)
            leaderboard.Renew(currentGroup, currentSubGroup);
    }
}
