namespace Cellora.Engine;

/// <summary>
/// A scroll view for thousands of rows that keeps only those in sight. They follow each other in the direction of scrolling; a place
/// among them is the distance from the edge where the list begins.
/// </summary>
public abstract class ListView(string name = "") : ScrollView(name)
{
    readonly List<float> starts = [];
    readonly List<float> ends = [];
    (int First, int End) shown;

    /// <summary>Begins at the bottom, or on the right, and grows from there.</summary>
    public bool FromEnd { get; set; }

    /// <summary>The place of the first row that the view shows, and that of the last.</summary>
    protected (float Start, float End) Sight
    {
        get
        {
            if (Content is not { } moved)
                return default;
            var (area, view) = (Area(moved), Viewport.Rect);
            var start = Vertical
                ? FromEnd ? view.Bottom - area.Bottom : area.Top - view.Top
                : FromEnd ? area.Right - view.Right : view.Left - area.Left;
            return (start, start + (Vertical ? view.Height : view.Width));
        }
    }

    public (float Start, float End) RowAt(int index) => (starts[index], ends[index]);

    /// <summary>Forgets the former rows, makes the contents as long as the new ones need it and shows what is in sight.</summary>
    /// <param name="lengths">Of each row, in the direction of scrolling.</param>
    /// <param name="spacing">Between two rows.</param>
    /// <param name="rest">Room behind the last row.</param>
    /// <param name="scroll">Moves the new contents first, so that no row is made for the place that they leave.</param>
    protected void SetRows(IEnumerable<float> lengths, float spacing = 0, float rest = 0, Action? scroll = null)
    {
        Clear();
        var at = 0f;
        foreach (var length in lengths)
        {
            starts.Add(at);
            ends.Add(at + length);
            at += length + spacing;
        }
        Resize(Math.Max(at - spacing, 0) + rest);
        scroll?.Invoke();
        ShowSight();
        ForgetSeen(); // the list may yet be moved in this frame, or get its size
    }

    /// <summary>Hides all rows and forgets them.</summary>
    protected void Clear()
    {
        Show((0, 0));
        starts.Clear();
        ends.Clear();
    }

    /// <summary>Shows the rows that are in sight now and hides all others. After a move it happens by itself, once a frame.</summary>
    protected void ShowSight()
    {
        var (start, end) = Sight;
        var first = FirstAbove(ends, start);
        Show((first, Math.Max(first, FirstAbove(starts, end, orAt: true))));
    }

    /// <summary>Makes a row, or takes one that was hidden before, and puts it in its place.</summary>
    protected abstract void ShowRow(int index);

    protected abstract void HideRow(int index);

    protected override void OnScrolled()
    {
        ShowSight();
        base.OnScrolled();
    }

    void Resize(float length)
    {
        if (Content is not { } moved)
            return;
        if (Vertical)
            moved.Height = length;
        else
            moved.Width = length;
        FollowShrinking();
    }

    void Show((int First, int End) next)
    {
        var before = shown;
        shown = next;
        for (var i = before.First; i < before.End; i++) // first, so that the rows can be used again
            if (i < next.First || i >= next.End)
                Hide(i);
        for (var i = next.First; i < next.End; i++)
            if (i < before.First || i >= before.End)
                ShowRow(i);
    }

    /// <summary>The row may come back as another one, under a finger that meant this one.</summary>
    void Hide(int index)
    {
        PointerEvents.DropClickIn(this);
        PointerEvents.DoubtHover();
        HideRow(index);
    }

    static int FirstAbove(List<float> places, float place, bool orAt = false)
    {
        var (low, high) = (0, places.Count);
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (places[middle] > place || orAt && places[middle] == place)
                high = middle;
            else
                low = middle + 1;
        }
        return low;
    }
}
