namespace Cellora.Leaderboard;

/// <summary>The rows of one board, and a copy of the player's own, pinned below while that is out of sight.</summary>
[Guarded]
sealed class LeaderboardTableView : Element, IBufferObject
{
    const float StripHeight = 152;
    const float Gap = 24;

    /// <summary>From the lower edge to the pinned row. The real row takes over when it has come up that far.</summary>
    const float PinnedAbove = StripHeight - Gap - LeaderboardItem.RowHeight;

    /// <summary>Between two edges that only meet, a hairline of the rows would show.</summary>
    const float Overlap = 2;

    const float ScrollSeconds = 0.5f;

    readonly TableView tableView = new() { Anchor = Anchor.Fill, Spacing = new(0, Gap) };

    readonly Plate myItemsRoot = new(Palette.Ink)
    {
        Name = "pinned", Anchor = Anchor.Bottom, Pivot = new(0.5f, 0), Y = -Overlap,
        Size = new(PageFrame.EdgeToEdge, StripHeight + Overlap), CatchesPointer = true, Active = false,
    };

    Group groupType;
    IReadOnlyList<BillboardItemData> itemDatas = [];
    LeaderboardItem? myItem;

    public LeaderboardTableView()
    {
        Anchor = Anchor.Fill;
        Add(tableView);
        Add(myItemsRoot);
        tableView.OnGetTotalCellItemCount += () => itemDatas.Count;
        tableView.OnGetCellItemSize += static _ => LeaderboardItem.RowSize;
        tableView.OnGetCellItem += index => LeaderboardItem.Create(tableView.Content!, groupType, itemDatas[index])!;
        tableView.OnReleaseCellItem += LeaderboardItem.Destroy;
        tableView.OnScrolling += _ => CheckAndActiveMyItem();
    }

    /// <summary>The strip with the copy of the player's own row.</summary>
    public Element Strip => myItemsRoot;

    public void SetActiveObject(bool isActive) => Active = isActive;

    public void OnChangedToFrontBuffer()
    {
        if (itemDatas.Count > 0)
            tableView.FocusItem(0, 0, 0);
    }

    public void OnChangedToBackBuffer() => Abandon();

    /// <summary>All its rows go back to their pools.</summary>
    public void Abandon()
    {
        tableView.ClearAllCells();
        if (myItem is not null)
            LeaderboardItem.Destroy(myItem);
        (itemDatas, myItem, myItemsRoot.Active) = ([], null, false);
    }

    /// <summary>Shows a board from its first row, or from where the player has scrolled to, also while they scroll.</summary>
    public void SetItemDatas(Group group, IReadOnlyList<BillboardItemData> rows, BillboardItemData? mine, bool keepsPlace)
    {
        Abandon();
        (groupType, itemDatas) = (group, rows);
        if (mine is not null && (myItem = LeaderboardItem.Create(myItemsRoot, group, mine)) is not null)
            (myItem.Anchor, myItem.Pivot, myItem.Offset) = (Anchor.Bottom, new(0.5f, 0), new(0, PinnedAbove + Overlap));
        tableView.ContentBottomPadding = (mine is null ? 0 : StripHeight) + Gap;
        tableView.RefreshAll(resetPos: !keepsPlace);
        CheckAndActiveMyItem();
    }

    /// <summary>Other rows of the same board and number. Those on the screen stay as they are drawn.</summary>
    public void UpdateData(IReadOnlyList<BillboardItemData> rows) => itemDatas = rows;

    public void ScrollToItem(int idx) => tableView.FocusItem(Math.Min(idx, itemDatas.Count - 1), 0, ScrollSeconds);

    void CheckAndActiveMyItem()
    {
        if (myItem?.Data is not { } mine)
            return;
        var belowTop = -tableView.GetGroupRect(mine.Rank - 1).Y - tableView.Content!.Y;
        myItemsRoot.Active = belowTop < -1 || belowTop + LeaderboardItem.RowHeight + PinnedAbove > tableView.Height;
    }
}
