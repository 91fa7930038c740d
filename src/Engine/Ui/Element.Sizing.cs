using System.Numerics;

namespace Cellora.Engine;

// The size that an element was given by its maker, apart from the one that a row, a column or its contents make of it.
// Axis 0 is the width, axis 1 the height.
partial class Element
{
    const float NotReplaced = float.NaN;

    Vector2 replaced = new(NotReplaced);

    /// <summary>In a row or column it takes the room that the others leave; several that grow share it evenly.</summary>
    public bool Grows
    {
        get;
        set
        {
            field = value;
            Parent?.OnChildrenChanged();
        }
    }

    /// <summary>Without a width of its own it is as wide as its column, however little its contents need.</summary>
    protected internal virtual bool Spreads => false;

    /// <summary>Can do with less width than it would like.</summary>
    internal virtual bool Yields => false;

    /// <summary>0 when it has none.</summary>
    internal float OwnSize(int axis)
    {
        var present = Size[axis];
        return float.IsNaN(replaced[axis]) ? present : replaced[axis];
    }

    /// <summary>Gives it a size and remembers its own.</summary>
    internal void Lay(int axis, float length)
    {
        if (Size[axis] == length)
            return;
        KeepOwnSize(axis);
        sizeDelta[axis] += length - size[axis];
        OnResized();
    }

    /// <summary>Neither its maker, its anchor nor a row or column around it says how large it is.</summary>
    protected internal bool IsUnsized(int axis) => Parent is not Line && !anchor.Spans(axis) && OwnSize(axis) <= 0;

    void KeepOwnSize(int axis)
    {
        if (float.IsNaN(replaced[axis]))
            replaced[axis] = size[axis];
    }

    void SetOwnSize(int axis, float length)
    {
        if (Parent is null && length > 0 && anchor.Spans(axis))
            StopSpanning(axis); // there is no area yet that the length could be measured against
        var change = length - Size[axis];
        if (change == 0 && float.IsNaN(replaced[axis]))
            return;
        replaced[axis] = NotReplaced;
        sizeDelta[axis] += change;
        OnResized();
    }

    void StopSpanning(int axis)
    {
        var (min, max) = (anchor.Min, anchor.Max);
        min[axis] = max[axis] = float.Lerp(min[axis], max[axis], pivot[axis]);
        Anchor = new(min, max);
    }
}
