using System.Numerics;

namespace Cellora.Engine;

/// <summary>One press, from down to up. Who gets what is settled at the start, so a thing that vanishes passes nothing on.</summary>
/// <param name="isSlip">It may only become a drag.</param>
sealed class PointerPress(PointerEvent pointer, bool isSlip)
{
    /// <summary>In canvas units.</summary>
    const float DragDistance = 10;

    readonly Element? target = pointer.Target;
    readonly SceneObject? clicked = PointerEvents.Handler<IPointerClick>(pointer.Target);
    readonly SceneObject? dragged = PointerEvents.Handler<IDragHandler>(pointer.Target);
    readonly SceneObject? pressed = isSlip
        ? null
        : PointerEvents.Handler<IPointerDown>(pointer.Target) ?? PointerEvents.Handler<IPointerClick>(pointer.Target);
    bool isDown = true;
    bool isDrag;
    bool mayClick = !isSlip;

    /// <summary>As far as clicks go: a finger is never quite still.</summary>
    public static bool IsOnePlace(Vector2 one, Vector2 other) => Vector2.Distance(one, other) < DragDistance * Screen.Scale;

    public void Begin()
    {
        PointerEvents.Send<IPointerDown>(pressed, handler => handler.OnPointerDown(pointer));
        PointerEvents.Send<IDragPrepare>(dragged, handler => handler.OnDragPrepare(pointer));
    }

    public void Move()
    {
        if (!IsAlive(dragged) || pointer.Delta == Vector2.Zero)
            return;

        if (!isDrag)
        {
            if (IsOnePlace(pointer.PressPosition, pointer.Position))
                return;
            isDrag = true;
            pointer.Delta = pointer.Position - pointer.PressPosition;
            if (pressed != dragged)
                Up();
            PointerEvents.Send<IDragBegin>(dragged, handler => handler.OnDragBegin(pointer));
        }
        PointerEvents.Send<IDrag>(dragged, handler => handler.OnDrag(pointer));
    }

    public void End()
    {
        Up();
        if (mayClick && !isDrag && IsAlive(target) && target.ActiveInTree
            && PointerEvents.Handler<IPointerClick>(pointer.Target) == clicked)
        {
            SlipGuard.Remember(clicked, pointer.Position);
            PointerEvents.Send<IPointerClick>(clicked, handler => handler.OnPointerClick(pointer));
        }
        EndDrag();
    }

    /// <summary>It may still become a drag.</summary>
    public void DropClickIn(SceneObject area)
    {
        for (var above = clicked; above is not null; above = above.Parent)
            mayClick &= above != area;
    }

    /// <summary>The press ends without a click, because the window lost sight of it or the system takes it back.</summary>
    public void Cancel()
    {
        Up();
        EndDrag();
    }

    void Up()
    {
        if (!isDown)
            return;
        isDown = false;
        PointerEvents.Send<IPointerUp>(pressed, handler => handler.OnPointerUp(pointer));
    }

    void EndDrag()
    {
        if (isDrag)
            PointerEvents.Send<IDragEnd>(dragged, handler => handler.OnDragEnd(pointer));
        isDrag = false;
    }
}
