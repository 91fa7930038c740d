using System.Numerics;

namespace Cellora.Engine;

// How the player moves the contents. Its feel doesn't depend on the frame rate.
partial class ScrollView
{
    const float WheelStep = 144; // canvas units for one notch; by a whole row, a list of equal rows would seem to stand still
    const float PageStep = 0.9f; // of the view: what stood at its edge stays in sight
    const float GlideLoss = 2; // the part of its speed that a glide loses in a second, as an exponent
    const float SpringRate = 14; // how fast the end springs back
    const float SpeedMemory = 0.05f; // seconds of a drag that count for the throw
    const float Slow = 4; // units in a second that nobody sees
    const float Gliding = 60; // units in a second from which on nobody aims at a row

    Vector2 velocity;
    Vector2 grabbedAt;
    Vector2 grabbedOffset;
    Vector2 offsetBefore;
    SceneObject? outer;
    bool isDragged;

    /// <summary>The player holds these contents, and not those of a scroll view around this one.</summary>
    protected bool IsDragged => isDragged;

    /// <summary>A touch stops a glide, also that of a scroll view around this one, and then does nothing else.</summary>
    public virtual void OnDragPrepare(PointerEvent pointer)
    {
        if (Inertia && velocity.Length() > Gliding)
            PointerEvents.DropClickIn(this);
        StopMovement();
        PointerEvents.Send<IDragPrepare>(PointerEvents.Handler<IDragHandler>(Parent), handler => handler.OnDragPrepare(pointer));
    }

    public virtual void OnDragBegin(PointerEvent pointer)
    {
        outer = IsForeign(pointer.Delta) ? PointerEvents.Handler<IDragHandler>(Parent) : null;
        if (outer is not null)
        {
            PointerEvents.Send<IDragBegin>(outer, handler => handler.OnDragBegin(pointer));
            return;
        }

        if (!Enabled || Content is not { } moved)
            return;
        isDragged = true;
        grabbedAt = Viewport.FromScreen(pointer.Position);
        grabbedOffset = offsetBefore = moved.Offset;
        StopMovement();
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (outer is not null)
        {
            PointerEvents.Send<IDrag>(outer, handler => handler.OnDrag(pointer));
            return;
        }

        if (!isDragged || Content is not { } moved)
            return;
        moved.Offset = grabbedOffset + Own(Viewport.FromScreen(pointer.Position) - grabbedAt);
        if (Movement == ScrollMovement.Unrestricted)
            return;
        var excess = Excess();
        MoveBy(Movement == ScrollMovement.Elastic ? excess - Stretch(excess, Viewport.Size) : excess);
    }

    public virtual void OnDragEnd(PointerEvent pointer)
    {
        if (outer is not null)
            PointerEvents.Send<IDragEnd>(outer, handler => handler.OnDragEnd(pointer));
        else if (isDragged && Content?.Offset != offsetBefore)
            Measure(Clock.UnscaledDelta); // a flick may last only a frame or two
        outer = null;
        isDragged = false;
    }

    public virtual void OnPointerScroll(PointerEvent pointer)
    {
        var turns = pointer.Wheel;
        if (!Vertical && turns.X == 0)
            turns.X = -turns.Y; // most mice have one wheel
        var before = Content?.Offset;
        if (Enabled && Content is { } moved)
        {
            var (way, longest) = (-turns * (pointer.IsPaging ? Viewport.Size * PageStep : new(WheelStep)), Area(moved).Size);
            StopMovement();
            Shift(Own(Vector2.Clamp(way, -longest, longest)));
            if (Movement != ScrollMovement.Unrestricted || pointer.IsPaging)
                Shift(Excess());
        }
        if (Content?.Offset == before)
            PointerEvents.Send<IPointerScroll>(PointerEvents.Handler<IPointerScroll>(Parent), handler => handler.OnPointerScroll(pointer));
    }

    /// <summary>Moves the contents under a hand that may hold them, so it is no part of a drag.</summary>
    void Shift(Vector2 way)
    {
        MoveBy(way);
        (grabbedOffset, offsetBefore) = (grabbedOffset + way, offsetBefore + way);
    }

    /// <summary>A drag across the own direction is meant for the scroll view around this one.</summary>
    bool IsForeign(Vector2 way) =>
        !Enabled || !Horizontal && Math.Abs(way.X) > Math.Abs(way.Y) || !Vertical && Math.Abs(way.Y) > Math.Abs(way.X);

    Vector2 Own(Vector2 way) => new(Horizontal ? way.X : 0, Vertical ? way.Y : 0);

    void Glide(float seconds)
    {
        if (seconds <= 0 || Content is null)
            return;

        if (isDragged)
        {
            Measure(seconds);
            return;
        }

        var excess = Movement == ScrollMovement.Unrestricted ? Vector2.Zero : Excess();
        if (velocity == Vector2.Zero && excess == Vector2.Zero)
            return;

        if (!Inertia && excess == Vector2.Zero)
            StopMovement();
        var way = new Vector2(Glide(excess.X, ref velocity.X, seconds), Glide(excess.Y, ref velocity.Y, seconds));
        MoveBy(way);
        if (Movement == ScrollMovement.Clamped)
            MoveBy(Excess());
    }

    void Measure(float seconds)
    {
        if (seconds <= 0 || Content is not { } moved)
            return;
        var speed = (moved.Offset - offsetBefore) / seconds;
        velocity = Vector2.Lerp(speed, velocity, MathF.Exp(-seconds / SpeedMemory));
        offsetBefore = moved.Offset;
    }

    static float Glide(float excess, ref float speed, float seconds)
    {
        if (excess == 0)
        {
            var start = speed;
            speed *= MathF.Exp(-GlideLoss * seconds);
            var way = (start - speed) / GlideLoss;
            speed = Math.Abs(speed) < Slow ? 0 : speed;
            return way;
        }

        // A spring without swing, solved exactly, so that slow frames end at the same place.
        var push = speed - SpringRate * excess;
        var fade = MathF.Exp(-SpringRate * seconds);
        var left = (-excess + push * seconds) * fade;
        speed = (speed - push * SpringRate * seconds) * fade;
        if (Math.Abs(left) > 0.1f || Math.Abs(speed) > Slow)
            return left + excess;
        speed = 0;
        return excess;
    }

    /// <summary>The further it is pulled, the less it gives way: never as far as the view is large.</summary>
    static Vector2 Stretch(Vector2 excess, Vector2 view) => new(Stretch(excess.X, view.X), Stretch(excess.Y, view.Y));

    static float Stretch(float excess, float view) => excess == 0 ? 0 : excess * view / (2 * Math.Abs(excess) + view);
}
