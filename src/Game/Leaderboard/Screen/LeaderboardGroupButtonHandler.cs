/*
 * Builds both rows of tabs from two arrays and turns clicks into calls on the nearest listener
 * above. A tab has the same index as its entry in the array, and that alone ties them together. A
 * click first marks the tabs through RedrawToggles and then tells the listener, which loads the
 * board.
 */
namespace Cellora.Leaderboard;

/// <summary>The two rows of tabs. The chosen tab answers a click too: that is how a player tries again.</summary>
[Guarded]
sealed class LeaderboardGroupButtonHandler : Column
{
    readonly GroupButton[] groupBtns;
    readonly SubGroupButton[] subGroupBtns;
    readonly Tabs groupTabs;
    readonly SubTabs subGroupTabs;

    public LeaderboardGroupButtonHandler(GroupButton[] groups, SubGroupButton[] subGroups)
    {
        (groupBtns, subGroupBtns, Spacing, Align) = (groups, subGroups, 12, Align.Top);
        Add(groupTabs = new Tabs([.. groups.Select(static tab => (tab.Text, tab.Icon))]));
        Add(subGroupTabs = new SubTabs([.. subGroups.Select(static tab => (tab.Text, tab.Icon))]));
        // Each pass has its own tab variable, so each click handler keeps the entry it was made
        // for.
        foreach (var (index, tab) in groups.Index())
            Bind(groupTabs[index], () => OnClickGroupBtn(tab));
        foreach (var (index, tab) in subGroups.Index())
            Bind(subGroupTabs[index], () => OnClickSubGroupBtn(tab));
    }

    /// <summary>
    /// Looked up at each click, since nothing is above this column yet while it is being
    /// constructed.
    /// </summary>
    ILeaderboardGroupButtonListener? Listener => FindAbove<ILeaderboardGroupButtonListener>();

    /// <summary>Marks a board as the chosen one, and tells nobody.</summary>
    public void RedrawToggles(Group groupType, SubGroup subGroupType)
    {
        // The group must be among the tabs: FindIndex gives -1 for others, which is no index for
        // the lookup below.
        groupTabs.Selected = Array.FindIndex(groupBtns, tab => tab.GroupType == groupType);
        subGroupTabs.Selected = Array.FindIndex(subGroupBtns, tab => tab.SubGroupType == subGroupType);
        RedrawSubGroupButtons(groupBtns[groupTabs.Selected].SupportSubGroupTypes);
    }

    void OnClickGroupBtn(GroupButton groupBtn)
    {
        RedrawToggles(groupBtn.GroupType, groupBtn.DefaultSubGroupType);
        Listener?.OnClickGroupButton(groupBtn);
    }

    void OnClickSubGroupBtn(SubGroupButton subGroupBtn)
    {
        // A smaller tab knows no group, so the group comes from the tab marked above it.
        RedrawToggles(groupBtns[groupTabs.Selected].GroupType, subGroupBtn.SubGroupType);
        Listener?.OnClickSubGroupButton(subGroupBtn);
    }

    static void Bind(HexButton tab, Action clicked) => (tab.Sound, tab.Clicked) = (ExternalFunctionsDelegate.ClickSound, clicked);

    void RedrawSubGroupButtons(SubGroup[] supported)
    {
        // A group that supports none, such as Friends, hides the whole row.
        subGroupTabs.Active = supported.Length > 0;
        foreach (var (index, tab) in subGroupBtns.Index())
            subGroupTabs[index].Active = supported.Contains(tab.SubGroupType);
    }
}
