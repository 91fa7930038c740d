using System.Numerics;

namespace Cellora.Engine;

/// <summary>
/// Places its children itself, as soon as somebody asks for the place of one of them. Inactive and destroyed ones take no room.
/// </summary>
public abstract class LayoutGroup(string name = "") : Element(name)
{
    readonly List<Element> items = [];
    Vector2 needed;
    Vector2 arrangedFor;
    bool isArranged;
    bool isArranging;

    public Padding Padding
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Where the children stand when there is more room than they need.</summary>
    public Align Align
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>As wide as its contents need it.</summary>
    public bool FitsWidth
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>As high as its contents need it.</summary>
    public bool FitsHeight
    {
        get;
        set => Change(ref field, value);
    }

    public override Vector2 PreferredSize
    {
        get
        {
            Settle();
            Arrange();
            return needed;
        }
    }

    protected internal override bool Spreads => !FitsWidth;

    /// <summary>Between neighbours, across and down.</summary>
    protected Vector2 Gap
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>0 is left or above, 1 right or below.</summary>
    protected Vector2 Side => new((int)Align % 3 / 2f, (int)Align / 3 / 2f);

    protected internal override void OnChildrenChanged()
    {
        if (isArranging)
            return;
        isArranged = false;
        Touch();
        Parent?.OnChildrenChanged();
    }

    protected internal override void Arrange()
    {
        if (isArranged || isArranging)
            return;

        items.Clear();
        foreach (var child in Children)
            if (child is Element { Active: true, IsDestroyed: false } item)
                items.Add(item);

        isArranging = true;
        arrangedFor = Size;
        needed = Place(items, arrangedFor - Padding.Sum) + Padding.Sum;
        (isArranged, isArranging) = (true, false);
    }

    /// <summary>Gives the children their size and place, and says how much room they need.</summary>
    protected abstract Vector2 Place(IReadOnlyList<Element> items, Vector2 room);

    /// <summary>Puts the upper left corner of a child this far right of and below the group's, inside the padding.</summary>
    protected void PlaceAt(Element item, Vector2 corner)
    {
        var size = item.Size;
        var left = Rect.Left + Padding.Left + corner.X;
        var bottom = Rect.Top - Padding.Top - corner.Y - size.Y;
        item.Position = new(left + item.Pivot.X * size.X, bottom + item.Pivot.Y * size.Y, item.Z);
    }

    protected override Vector2 Adapt(Vector2 given)
    {
        isArranged &= given == arrangedFor;
        var (fitsWidth, fitsHeight) = (Fits(0), Fits(1));
        if (!fitsWidth && !fitsHeight)
            return given;

        Arrange();
        foreach (var child in Children)
            child.Touch(); // they were measured before this group had its place
        var fitted = Limit(new(fitsWidth ? needed.X : given.X, fitsHeight ? needed.Y : given.Y));
        isArranged &= fitted == given;
        return fitted;
    }

    /// <summary>For groups that follow their contents only up to some size.</summary>
    protected virtual Vector2 Limit(Vector2 fitted) => fitted;

    /// <summary>Follows its contents: it was told to, or nobody gives it a size.</summary>
    internal bool Fits(int axis) => (axis == 0 ? FitsWidth : FitsHeight) || IsUnsized(axis);

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        OnChildrenChanged();
    }
}
