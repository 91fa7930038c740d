namespace Cellora;

// Cells come and go line by line.
partial class TableView
{
    protected sealed override void ShowRow(int index) => FillGroup(index);

    protected sealed override void HideRow(int index) => ReleaseGroup(index);

    /// <summary>A row is filled from the left, a column from the top, and each cell stands in the middle of its line.</summary>
    protected virtual void FillGroup(int groupIdx)
    {
        if (OnGetCellItem is not { } getCell)
        {
            Log.Error($"{this} has nobody to ask for its cells: add a handler to {nameof(OnGetCellItem)} before the refresh.");
            return;
        }
        var group = groups[groupIdx];
        var cells = shown[groupIdx] = [.. Enumerable.Range(group.StartIdx, group.EndIdx - group.StartIdx + 1).Select(getCell)];
        var (side, onward) = Vertical ? (0, 1) : (1, -1);
        var (corner, middle, at) = (Point(Origin[Along], side), Direction * (RowAt(groupIdx).Start + group.Size[Along] / 2), 0f);
        foreach (var cell in cells)
        {
            if (cell.Parent != Content)
                Content!.Add(cell);
            (cell.Anchor, cell.Pivot, cell.Offset) = (new(corner, corner), Point(0.5f, side), Point(middle, at));
            at += onward * (cell.Size[Across] + Spacing[Across]);
        }
    }

    protected virtual void ReleaseGroup(int groupIdx)
    {
        if (!shown.Remove(groupIdx, out var cells))
            return;
        foreach (var cell in cells)
            if (OnReleaseCellItem is null)
                cell.Active = false; // or it would lie below the next cell for its place
            else
                OnReleaseCellItem.Raise(cell);
    }
}
