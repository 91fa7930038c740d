/*
 * Lets the player pick a badge from a scrolling list with five in a row. OnWillEnter keeps the
 * index it is given twice: one copy follows the clicks and is returned by OK, the other stays and
 * is returned on closing. A click on a badge only moves the mark.
 */
namespace Cellora.Teams;

/// <summary>Is opened with a badge's index, and closes with the chosen one, or else with the same.</summary>
[Guarded]
sealed class SelectBadgePopup : BasePopupHandler
{
    /// <summary>
    /// Indices run from 0 to 94, which makes 19 full rows of five. ShowLine sets only as many
    /// buttons as a row has badges, so with a short last row the surplus buttons would keep what
    /// they showed before.
    /// </summary>
    public const int TotalBadgeCount = 95;

    const int Columns = 5;

    RecyclingList<int[], Row> list = null!;
    int prevSelectIdx = -1;
    int selectIdx = -1;

    protected override bool SoundsOnEntering => false;

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        // The parameter must be an int; null would throw here. The choice is set before the items,
        // because ShowLine reads it to mark the chosen badge.
        selectIdx = prevSelectIdx = (int)param!;
        list.Items = [.. Enumerable.Range(0, TotalBadgeCount).Chunk(Columns)];
    }

    protected override void OnClickOk() => Close(selectIdx);

    protected override void OnClickClose() => Close(prevSelectIdx);

    protected override PopupFrame Frame() => new("Choose a badge")
    {
        Closed = OnClickClose,
        Body =
        {
            (list = new(NewLine, ShowLine)
            {
                Height = 650, RowHeight = BadgeSelector.Side, Spacing = 0, With = { new ScrollBar { Color = Palette.Clay } },
            }),
            new HexButton(ButtonLook.Amber, "OK") { Sound = null, Clicked = OnClickOk },
        },
    };

    Row NewLine()
    {
        var line = new Row();
        for (var column = 0; column < Columns; column++)
            line.Add(new BadgeSelector(OnClickBadge));
        return line;
    }

    void ShowLine(Row line, int[] badges)
    {
        var buttons = line.Children.OfType<BadgeSelector>().ToList();
        for (var i = 0; i < badges.Length; i++)
            buttons[i].Show(badges[i], isChosen: badges[i] == selectIdx);
    }

    void OnClickBadge(int idx)
    {
        selectIdx = idx;
        list.Refresh();
    }
}
