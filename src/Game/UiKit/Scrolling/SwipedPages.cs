namespace Cellora;

/// <summary>Pages side by side, one in sight at a time. A swipe or the wheel turns them, and so does their indicator.</summary>
sealed class SwipedPages : Element
{
    const float TurnSeconds = 0.3f;

    readonly HorizontalOnlyScrollRect scroll;
    readonly Element content = new("pages") { Anchor = Anchor.FillLeft, Pivot = new(0, 0.5f) };
    readonly List<Element> pages = [];

    public SwipedPages()
    {
        (Width, Grows) = (PageFrame.ColumnWidth, true);
        Add(scroll = new() { Anchor = Anchor.Fill, With = { content } });
        scroll.onDragEnded += (direction, _) => SnapToPage(Math.Clamp(CurrentPage - direction, 0, Count - 1));
        Indicator = new(step => SnapToPage(CurrentPage + step));
    }

    /// <summary>Dots and arrows, for the layout to place. It is gone while there is only one page.</summary>
    public PageIndicator Indicator { get; }

    /// <summary>A page has come to rest.</summary>
    public Action<int>? Arrived { get; set; }

    /// <summary>The page in sight, or the one that is on its way: quick turns add up.</summary>
    public int CurrentPage { get; private set; }

    /// <summary>How many are in use. Those beyond are kept, hidden.</summary>
    public int Count
    {
        get;
        set
        {
            (field, content.Width, scroll.Enabled) = (value, value * PageFrame.ColumnWidth, value > 1);
            for (var i = 0; i < pages.Count; i++)
                pages[i].Active = i < value;
        }
    }

    /// <summary>Puts something on a new last page. It keeps its anchors and its size.</summary>
    public void AddPage(Element page)
    {
        pages.Add(new(FormattableString.Invariant($"page{pages.Count}"))
        {
            Anchor = Anchor.FillLeft, Width = PageFrame.ColumnWidth, X = (pages.Count + 0.5f) * PageFrame.ColumnWidth,
            With = { page },
        });
        content.Add(pages[^1]);
    }

    /// <summary>A page that isn't there is ignored.</summary>
    public void SnapToPage(int page, bool immediate = false)
    {
        if (page < 0 || page >= Count)
            return;
        CurrentPage = page;
        Indicator.Show(page, Count);
        Tweens.Kill(content);
        var x = -page * PageFrame.ColumnWidth;
        if (immediate || Device.PrefersLessMotion)
        {
            content.X = x;
            Arrived.Raise(page);
        }
        else
            content.MoveXTo(x, TurnSeconds, Ease.OutCubic).OnComplete(() => Arrived.Raise(page));
    }
}
