using System.Numerics;

namespace Cellora;

/// <summary>
/// Builds pages of level buttons into the <see cref="HorizontalScrollRectSnap"/> beside it. What a smaller grid doesn't need is
/// hidden, and used again by the next larger one.
/// </summary>
[Guarded(GuardFamily.Utility)]
sealed class ScrollRectLevel : Component
{
    readonly List<Column> pagePool = [];

    /// <summary>The object that has the <see cref="Listener"/>.</summary>
    public SceneObject? EventListener { get; set; }

    /// <summary>Makes an empty page with its size and padding. Without it, pages are as large as the view.</summary>
    public Func<Column>? PagePrefab { get; set; }

    public Func<Element>? LevelPrefab { get; set; }

    public int PageCount { get; set => field = Math.Max(value, 0); }

    /// <summary>Columns on a page.</summary>
    public int Width { get; set => field = Math.Max(value, 0); }

    /// <summary>Rows on a page.</summary>
    public int Height { get; set => field = Math.Max(value, 0); }

    public Vector2 PageSize => PagePrefab?.Invoke().Size ?? SR.Size;

    public ScrollView SR => (ScrollView)Owner;

    public HorizontalScrollRectSnap? HSRS => Owner.FindComponent<HorizontalScrollRectSnap>();

    public IScrollRectLevel? Listener => EventListener?.FindComponent<IScrollRectLevel>();

    public void Rebuild(int pageCount, int colCount, int rowCount)
    {
        (PageCount, Width, Height) = (pageCount, colCount, rowCount);
        Rebuild();
    }

    public void Rebuild()
    {
        Invalidate();
        if (LevelPrefab is null || SR.Content is null || Width == 0 || Height == 0)
            return;
        for (var index = 0; index < PageCount; index++)
            UpdateLevels(index, GetPage(index));
        HSRS?.Refresh();
    }

    /// <summary>Hides all pages.</summary>
    public void Invalidate() => pagePool.ForEach(static page => page.Active = false);

    public static List<Element> GetChildren(Element parent) => [.. parent.Children.OfType<Element>()];

    /// <summary>Gives a line so many active children, and makes those that it lacks.</summary>
    static List<Element> Keep(Element line, int count, string name, Func<Element> make)
    {
        for (var i = GetChildren(line).Count; i < count; i++)
            line.Add(make());
        var children = GetChildren(line);
        for (var i = 0; i < children.Count; i++)
            (children[i].Name, children[i].Active) = ($"{name} {i}", i < count);
        return children[..count];
    }

    Column GetPage(int index)
    {
        if (index == pagePool.Count)
        {
            var made = PagePrefab?.Invoke() ?? new Column();
            (made.Name, made.ChildWidth, made.ChildHeight) = ($"Page {index}", ChildSize.Fill, ChildSize.Fill);
            pagePool.Add(made);
            SR.Content!.Add(made);
        }
        var page = pagePool[index];
        (page.Size, page.Active) = (PageSize, true);
        return page;
    }

    void UpdateLevels(int pageIndex, Column page)
    {
        var rows = Keep(page, Height, "Row", static () => new Row { ChildWidth = ChildSize.Fill, ChildHeight = ChildSize.Fill });
        var cells = rows.SelectMany(row => Keep(row, Width, "Col", NewCell)).ToList();
        if (Listener is not { } listener)
            return;
        listener.OnUpdatePage(pageIndex, page);
        for (var i = 0; i < cells.Count; i++)
            listener.OnUpdateLevel(pageIndex, i, (Element)cells[i].Children[0]);
    }

    Element NewCell()
    {
        var level = LevelPrefab!();
        (level.Name, level.Anchor, level.Pivot, level.Offset) = ("Level", Anchor.Center, new(0.5f), default);
        return new Element { level };
    }
}
