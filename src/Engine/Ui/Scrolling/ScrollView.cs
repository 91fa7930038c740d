using System.Numerics;

namespace Cellora.Engine;

/// <summary>Shows a part of something larger that the player can move: by dragging, with a throw, or with the wheel.</summary>
public partial class ScrollView : Element, IDragPrepare, IDragBegin, IDrag, IDragEnd, IPointerScroll
{
    Element? content;
    Element? viewport;
    (Vector2 Offset, Vector2 View) seen;
    Vector2 contentSize;

    public ScrollView(string name = "") : base(name)
    {
        Clips = true;
        Add(new ScrollFrame());
    }

    /// <summary>What is moved; the first child, unless somebody says otherwise.</summary>
    public Element? Content
    {
        get => content ?? (Children is [Element first, ..] ? first : null);
        set => content = value;
    }

    /// <summary>The part through which the contents are seen: their parent, and this view itself if nobody says otherwise.</summary>
    public Element Viewport
    {
        get => viewport ?? this;
        set => viewport = value;
    }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>When off, drags go to the scroll view around this one.</summary>
    public bool Enabled { get; set; } = true;

    public ScrollMovement Movement { get; set; }

    /// <summary>Goes on moving when it was thrown.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>The contents have moved, by the player or by code, or the view has another size. Heard once a frame.</summary>
    public event Action? Scrolled;

    /// <summary>Which part is seen: (0, 0) the left and lower end of the contents, (1, 1) the right and upper end.</summary>
    public Vector2 Part
    {
        get => new(PartOn(0), PartOn(1));
        set
        {
            StopMovement();
            if (Content is not { } moved)
                return;
            var (area, view) = (Area(moved), Viewport.Rect);
            var hidden = Vector2.Max(area.Size - view.Size, Vector2.Zero);
            MoveBy(view.Min - area.Min - hidden * value);
            MoveBy(Excess());
        }
    }

    /// <summary>1 is the top, 0 the bottom.</summary>
    public float VerticalPart
    {
        get => Part.Y;
        set => Part = new(Part.X, value);
    }

    /// <summary>0 is the left end, 1 the right end.</summary>
    public float HorizontalPart
    {
        get => Part.X;
        set => Part = new(value, Part.Y);
    }

    /// <summary>Ends the glide after a throw.</summary>
    public void StopMovement() => velocity = Vector2.Zero;

    internal void Follow()
    {
        FollowShrinking();
        Glide(Clock.UnscaledDelta);
        foreach (var child in ChildSpan)
            (child as ScrollBar)?.Follow();
        var now = (Content?.Offset ?? Vector2.Zero, Viewport.Size);
        if (now == seen)
            return;
        seen = now;
        PointerEvents.DoubtHover();
        OnScrolled();
    }

    /// <summary>Another part of the contents is in sight.</summary>
    protected virtual void OnScrolled() => Listeners.Tell(Scrolled, this);

    /// <summary>For new contents: where they are seen is told at the end of the frame, even if the old ones were seen there.</summary>
    private protected void ForgetSeen() => seen = default;

    /// <summary>Contents that became shorter fill the view at once: springing back from far away would leave it blank.</summary>
    private protected void FollowShrinking()
    {
        var before = contentSize;
        contentSize = Content?.Size ?? Vector2.Zero;
        if (Movement != ScrollMovement.Unrestricted && Vector2.Max(before, contentSize) != contentSize)
            Shift(Excess());
    }

    void MoveBy(Vector2 way)
    {
        if (Content is { } moved)
            moved.Offset += way;
    }

    /// <summary>How far the contents have to go to fill the view. Small ones rest where their pivot holds them.</summary>
    Vector2 Excess()
    {
        if (Content is not { } moved)
            return Vector2.Zero;

        var (area, view) = (Area(moved), Viewport.Rect);
        var spare = Vector2.Max(view.Size - area.Size, Vector2.Zero);
        var low = view.Min - area.Min + spare * moved.Pivot;
        var high = view.Max - area.Max - spare * (Vector2.One - moved.Pivot);
        var excess = Vector2.Min(low, Vector2.Zero) + Vector2.Max(high, Vector2.Zero);
        return new(Settled(excess.X), Settled(excess.Y));
    }

    float PartOn(int axis)
    {
        if (Content is not { } moved)
            return 0;
        var (area, view) = (Area(moved), Viewport.Rect);
        var hidden = area.Size[axis] - view.Size[axis];
        return hidden <= 0 ? moved.Pivot[axis] : (view.Min - area.Min)[axis] / hidden;
    }

    /// <summary>The last digit of a sum must not keep the contents moving.</summary>
    static float Settled(float excess) => Math.Abs(excess) < 0.01f ? 0 : excess;

    /// <summary>The contents in the space of the viewport.</summary>
    protected static Rect Area(Element moved)
    {
        var (rect, scale) = (moved.Rect, moved.ScaleXY);
        return new(moved.Position.X + rect.X * scale.X, moved.Position.Y + rect.Y * scale.Y, rect.Width * scale.X, rect.Height * scale.Y);
    }
}
