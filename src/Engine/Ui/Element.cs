using System.Numerics;

namespace Cellora.Engine;

/// <summary>
/// A rectangle of the interface, held by an anchor in its parent's rectangle. Place and size are worked out when they are read, so
/// they are right in the same call, before anything was drawn, and for inactive elements too.
/// </summary>
public partial class Element(string name = "") : Graphic(name)
{
    Anchor anchor = Anchor.Center;
    Vector2 pivot = new(0.5f);
    Vector2 offset;
    Vector2 sizeDelta;
    Vector2 size;

    /// <summary>
    /// Of anchor and size, the one said last holds: an anchor that spans an area replaces the size from before.
    /// </summary>
    public Anchor Anchor
    {
        get => anchor;
        set
        {
            for (var axis = 0; axis < 2; axis++)
                if (value.Spans(axis) && !anchor.Spans(axis))
                    (sizeDelta[axis], replaced[axis]) = (Math.Min(sizeDelta[axis], 0), NotReplaced);
            anchor = value;
            OnResized();
        }
    }

    /// <summary>The point of this rectangle that is placed, turned and scaled: (0, 0) is its lower left corner.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set { pivot = value; OnResized(); }
    }

    /// <summary>From the anchor to the pivot.</summary>
    public Vector2 Offset
    {
        get { Settle(); return offset; }
        set
        {
            Settle();
            if (offset == value)
                return;
            offset = value;
            Touch();
        }
    }

    /// <summary>From the anchor to the pivot, to the right.</summary>
    public override float X
    {
        get => Offset.X;
        set => Offset = new(value, Offset.Y);
    }

    /// <summary>From the anchor to the pivot, upwards.</summary>
    public override float Y
    {
        get => Offset.Y;
        set => Offset = new(Offset.X, value);
    }

    public Vector2 Size
    {
        get { Settle(); return size; }
        set => (Width, Height) = (value.X, value.Y);
    }

    public float Width
    {
        get => Size.X;
        set => SetOwnSize(0, value);
    }

    public float Height
    {
        get => Size.Y;
        set => SetOwnSize(1, value);
    }

    /// <summary>How much larger it is than its anchor's area; its own size when the anchor is a point.</summary>
    public Vector2 SizeDelta
    {
        get { Settle(); return sizeDelta; }
        set
        {
            if (sizeDelta == value)
                return;
            for (var axis = 0; axis < 2; axis++)
                if (sizeDelta[axis] != value[axis])
                    replaced[axis] = NotReplaced;
            sizeDelta = value;
            OnResized();
        }
    }

    /// <summary>From the anchor's lower left corner to that of the rectangle.</summary>
    public Vector2 OffsetMin
    {
        get => Offset - SizeDelta * pivot;
        set => SetEdges(value, OffsetMax);
    }

    /// <summary>From the anchor's upper right corner to that of the rectangle.</summary>
    public Vector2 OffsetMax
    {
        get => Offset + SizeDelta * (Vector2.One - pivot);
        set => SetEdges(OffsetMin, value);
    }

    /// <summary>The rectangle in this element's own space, whose origin is the pivot.</summary>
    public Rect Rect
    {
        get
        {
            var (min, full) = (-pivot * Size, Size);
            return new(min.X, min.Y, full.X, full.Y);
        }
    }

    public override Rect Bounds => Rect;

    /// <summary>The size that its contents ask for; layout groups go by it.</summary>
    public virtual Vector2 PreferredSize =>
        new(anchor.Spans(0) ? 0 : OwnSize(0), anchor.Spans(1) ? 0 : OwnSize(1));

    /// <summary>World places of the corners: lower left, upper left, upper right, lower right.</summary>
    public Vector2[] WorldCorners()
    {
        var rect = Rect;
        return [ToWorld(rect.Min), ToWorld(new(rect.Left, rect.Top)), ToWorld(rect.Max), ToWorld(new(rect.Right, rect.Bottom))];
    }

    protected internal override void Draw(Painter painter) { }

    /// <summary>Called when the anchor or the size was changed.</summary>
    protected virtual void OnResized()
    {
        Touch();
        Parent?.OnChildrenChanged();
    }

    protected override void Resolve(ref Vector2 place, ref Vector2 scale)
    {
        var area = (Parent as Element)?.Rect ?? default;
        size = area.Size * (anchor.Max - anchor.Min) + sizeDelta;
        var fitted = Adapt(size);
        for (var axis = 0; axis < 2; axis++)
            if (fitted[axis] != size[axis])
                KeepOwnSize(axis);
        sizeDelta += fitted - size;
        size = fitted;
        place = Held(area) + offset;
    }

    /// <summary>For elements whose size follows their contents: what they make of the size that they were given.</summary>
    protected virtual Vector2 Adapt(Vector2 given) => given;

    protected override void OnPlaced() =>
        offset = new Vector2(Position.X, Position.Y) - Held((Parent as Element)?.Rect ?? default);

    Vector2 Held(Rect area) => area.Min + area.Size * Vector2.Lerp(anchor.Min, anchor.Max, pivot);

    void SetEdges(Vector2 min, Vector2 max)
    {
        Offset = min + (max - min) * pivot;
        SizeDelta = max - min;
    }
}
