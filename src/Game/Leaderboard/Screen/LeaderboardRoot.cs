using System.Numerics;

namespace Cellora.Leaderboard;

/// <summary>The ranking screen: it ties the tabs, the list, its states and the team bubble together.</summary>
[Guarded]
sealed partial class LeaderboardRoot
    : Component, ILeaderboardGroupButtonListener, ILeaderboardItemClickListener, ILeaderboardStateListener
{
    Group currentGroup = Group.Players;
    SubGroup currentSubGroup = SubGroup.Local;

    protected override void OnDisabled()
    {
        leaderboard.Deactivate();
        showTeamBubble.Dismiss();
    }

    /// <summary>The screen opens with the group that was chosen last, and always with the player's own country.</summary>
    public void Refresh() => ChangeLeaderboard(currentGroup, SubGroup.Local);

    /// <summary>Marks the tabs of the board that it has opened with.</summary>
    public void SetInitPage() => groupBtnHandler.RedrawToggles(currentGroup, currentSubGroup);

    /// <summary>Loads the chosen board again, unless the screen has been closed. Rows that are there stay until then.</summary>
    public void Reload()
    {
        if (!IsActive)
            return;
        if (leaderboard.HasRows)
            leaderboard.Renew(currentGroup, currentSubGroup);
        else
            ChangeLeaderboard(currentGroup, currentSubGroup);
    }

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

    void OnClickShowTeamBubble(object? data) =>
        ExternalFunctionsDelegate.ShowTeamInfoPopup(data as string, OnTeamInfoClosed);

    /// <summary>The player may have joined or left a team there, or have given their name.</summary>
    void OnTeamInfoClosed()
    {
        if (LeaderboardDataHelper.IsWillUpdate(currentGroup))
            Reload();
    }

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
        var isAlone = currentGroup == Group.Friends && rowCount == 1 && LeaderboardDataHelper.HasRank;
        if (leaderboard.State == LeaderboardState.Connected && (rowCount == 0 || isAlone))
            stateIndicator.ShowEmpty(currentGroup);
    }
}
