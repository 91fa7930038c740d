using System.Numerics;

namespace Cellora;

// Bringing an item into sight.
partial class TableView
{
    Tween? move;

    /// <summary>Moves an item's line to a place in the view, as far as the ends of the list allow.</summary>
    /// <param name="index">One that isn't there means the last.</param>
    /// <param name="posRate">0 is the edge at which the list begins, 1 the other one.</param>
    /// <param name="duration">With 0 it jumps, and the cells are there when the call returns.</param>
    public virtual void FocusItem(int index, float posRate = 0, float duration = 1)
    {
        if (!CheckInitialize() || groups.Count == 0)
            return;
        var (content, goal) = (Content!, Destination(GroupOf(index), Math.Clamp(posRate, 0, 1)));
        StopMovement();
        move?.Kill();
        if (duration > 0 && !Device.PrefersLessMotion)
        {
            move = new ValueTween<Vector2>(content, duration, () => content.Offset, to => content.Offset = to, Smooth, goal)
                .Ease(Ease.Linear);
            return;
        }
        content.Offset = goal;
        OnScrolled();
    }

    /// <summary>The player's hand goes before a move that is under way.</summary>
    public override void OnDragPrepare(PointerEvent pointer)
    {
        move?.Kill();
        base.OnDragPrepare(pointer);
    }

    public override void OnPointerScroll(PointerEvent pointer)
    {
        move?.Kill();
        base.OnPointerScroll(pointer);
    }

    static Vector2 Smooth(Vector2 from, Vector2 to, float part) => Vector2.Lerp(from, to, part * part * (3 - 2 * part));

    Vector2 Destination(int groupIdx, float rate)
    {
        var view = Viewport.Size[Along];
        var free = view - (Vertical ? ContentBottomPadding : 0) - groups[groupIdx].Size[Along];
        var way = Math.Clamp(RowAt(groupIdx).Start - rate * free, 0, Math.Max(Content!.Size[Along] - view, 0));
        return Point(-Direction * way, 0);
    }
}
