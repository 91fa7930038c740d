using Cellora.Account;

namespace Cellora.Leaderboard;

/// <summary>
/// Loads boards into two tables in turn. A board that is at hand replaces the one before it in one frame; for one that must be
/// fetched the list is emptied at once. Only the newest load is ever shown.
/// </summary>
[Guarded]
sealed class LeaderboardHandler : Element
{
    const int MostRows = 200;

    readonly DoubleBufferingObject<LeaderboardTableView> bufferObject = new(new(), new());

    int loads;

    public LeaderboardHandler()
    {
        Anchor = Anchor.Fill;
        Add(bufferObject.FrontBuffer);
        Add(bufferObject.BackBuffer);
    }

    /// <summary>With the number of rows, whether a list has come or not.</summary>
    public event Action<int>? OnLoadDone;

    public LeaderboardState State
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            FindAbove<ILeaderboardStateListener>()?.OnChangeLeaderboardState(value);
        }
    }

    public Element Strip => bufferObject.FrontBuffer.Strip;

    public void Redraw(Group groupType, SubGroup subGroupType)
    {
        if (LeaderboardDataHelper.IsWillUpdate(groupType))
        {
            State = LeaderboardState.Loading;
            bufferObject.SwapBuffer();
        }
        UpdateList(groupType, subGroupType).Forget();
    }

    /// <summary>Puts new rows in the place of the old ones, where the player has scrolled to.</summary>
    public void Renew(Group groupType, SubGroup subGroupType) => UpdateList(groupType, subGroupType, keepsPlace: true).Forget();

    /// <summary>The running load will never be shown.</summary>
    public void Abandon()
    {
        loads++;
        State = LeaderboardState.None;
    }

    /// <summary>For a screen that goes out of sight: its rows are not kept from their pools.</summary>
    public void Deactivate()
    {
        Abandon();
        bufferObject.FrontBuffer.Abandon();
    }

    public void ScrollToItem(int idx) => bufferObject.FrontBuffer.ScrollToItem(idx);

    async Task UpdateList(Group groupType, SubGroup subGroupType, bool keepsPlace = false)
    {
        var load = ++loads;
        if (LeaderboardDataHelper.IsWillUpdate(groupType))
            await TaloranHelper.TryAgain();
        if (load != loads) // or it would ask for its board after the newest has, and the own row would be that one's
            return;
        var board = await LeaderboardDataHelper.GetLeaderboardData(groupType, subGroupType);
        if (load != loads || IsDestroyed)
            return;

        State = board is null ? LeaderboardState.Disconnected : LeaderboardState.Connected;
        List<BillboardItemData> rows = [.. board?.Take(MostRows) ?? []];
        var mine = board is null ? null : LeaderboardDataHelper.MyLeaderboardItemData;
        var table = keepsPlace ? bufferObject.FrontBuffer : bufferObject.BackBuffer;
        table.SetActiveObject(true);
        table.SetItemDatas(groupType, rows, mine, keepsPlace);
        if (!keepsPlace)
            bufferObject.SwapBuffer();
        OnLoadDone.Raise(rows.Count);
    }
}
