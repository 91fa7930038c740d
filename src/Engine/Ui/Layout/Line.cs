using System.Numerics;

namespace Cellora.Engine;

/// <summary>
/// What rows and columns have in common. A child keeps its size. One without gets what its contents need; across the line,
/// groups, wrapping texts and plain elements get all there is. One that <see cref="Element.Grows"/> takes the rest.
/// </summary>
public abstract class Line(string name, int along) : LayoutGroup(name)
{
    public float Spacing
    {
        get => Gap.X;
        set => Gap = new(value);
    }

    public ChildSize ChildWidth
    {
        get;
        set => Change(ref field, value);
    }

    public ChildSize ChildHeight
    {
        get;
        set => Change(ref field, value);
    }

    protected override Vector2 Place(IReadOnlyList<Element> items, Vector2 room)
    {
        var gaps = Spacing * Math.Max(items.Count - 1, 0);
        var needed = Vector2.Zero;
        for (var axis = 0; axis < 2; axis++) // widths first: the height of a text depends on its width
            needed[axis] = axis == along ? SizeAlong(items, room[axis] - gaps) + gaps : SizeAcross(items, axis, room[axis]);

        var taken = gaps;
        foreach (var item in items)
            taken += item.Size[along];

        var at = (room - new Vector2(taken)) * Side;
        foreach (var item in items)
        {
            at[1 - along] = (room[1 - along] - item.Size[1 - along]) * Side[1 - along];
            PlaceAt(item, at);
            at[along] += item.Size[along] + Spacing;
        }
        return needed;
    }

    /// <summary>Answers what the children would like to have together.</summary>
    float SizeAlong(IReadOnlyList<Element> items, float room)
    {
        var (wished, kept, yielding, growing) = (0f, 0f, 0f, 0);
        foreach (var item in items)
        {
            var wish = Wish(item, along);
            wished += wish;
            if (Fills(item, along))
                growing++;
            else if (GivesWay(item, along))
                yielding += wish;
            else
                kept += wish;
        }

        var granted = room > 0 && yielding > 0 ? Math.Clamp((room - kept) / yielding, 0, 1) : 1;
        var share = Math.Max(room - kept - yielding, 0) / Math.Max(growing, 1);
        foreach (var item in items)
            item.Lay(along, Fills(item, along) ? share : Wish(item, along) * (GivesWay(item, along) ? granted : 1));
        return wished;
    }

    /// <summary>Answers what the largest child would like to have.</summary>
    float SizeAcross(IReadOnlyList<Element> items, int axis, float room)
    {
        var largest = 0f;
        foreach (var item in items)
            largest = Math.Max(largest, Wish(item, axis));
        if (room <= 0 || Fits(axis))
            room = largest;

        foreach (var item in items)
            item.Lay(axis, Fills(item, axis) ? room : GivesWay(item, axis) ? Math.Min(Wish(item, axis), room) : Wish(item, axis));
        return largest;
    }

    float Wish(Element item, int axis) => HasOwnSize(item, axis) ? item.OwnSize(axis) : item.PreferredSize[axis];

    bool HasOwnSize(Element item, int axis) => Kind(axis) != ChildSize.Preferred && !item.Anchor.Spans(axis)
        && item.OwnSize(axis) > 0 && !(item is LayoutGroup group && group.Fits(axis));

    bool Fills(Element item, int axis)
    {
        if (Kind(axis) == ChildSize.Fill || item.Anchor.Spans(axis))
            return true;
        if (axis == along)
            return item.Grows;
        return Kind(axis) == ChildSize.Own && !HasOwnSize(item, axis)
            && (axis == 0 && item.Spreads || item.PreferredSize[axis] <= 0);
    }

    bool GivesWay(Element item, int axis) => axis == 0 && item.Yields && !HasOwnSize(item, axis);

    ChildSize Kind(int axis) => axis == 0 ? ChildWidth : ChildHeight;
}
