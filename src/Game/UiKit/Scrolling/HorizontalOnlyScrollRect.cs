using System.Numerics;

namespace Cellora;

/// <summary>Pages side by side that follow a swipe. It only tells the swipe: its listener moves the contents to the page.</summary>
sealed class HorizontalOnlyScrollRect : ScrollView
{
    /// <summary>In pixels.</summary>
    const float ShortestSwipe = 20;
    const float ReturnSeconds = 0.12f;

    /// <summary>One turn of the wheel comes as many notches, and shall turn one page.</summary>
    const float WheelPause = 0.3f;

    Vector2 startDragPos;
    bool dragging;
    float? restX;
    float nextWheel;

    public HorizontalOnlyScrollRect(string name = "") : base(name) => (Horizontal, Vertical, Inertia) = (true, false, false);

    /// <summary>+1 after a swipe to the right and -1 after one to the left, with the pixels that it went.</summary>
    public event Action<int, float>? onDragEnded;

    public override void OnDragBegin(PointerEvent pointer)
    {
        base.OnDragBegin(pointer);
        (startDragPos, dragging) = (pointer.PressPosition, IsDragged);
        restX = Content is { } pages && !Tweens.IsRunning(pages) ? pages.X : null;
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (!dragging || Math.Abs(pointer.Delta.X) > Math.Abs(pointer.Delta.Y))
            base.OnDrag(pointer);
    }

    public override void OnDragEnd(PointerEvent pointer)
    {
        base.OnDragEnd(pointer);
        StopMovement();
        if (!dragging)
            return;
        dragging = false;
        var way = pointer.Position.X - startDragPos.X;
        if (Math.Abs(way) >= ShortestSwipe)
            onDragEnded.Raise(Math.Sign(way), way);
        else if (restX is { } x)
            Content?.MoveXTo(x, ReturnSeconds); // nobody else hears of it, and the page would stay a little askew
    }

    /// <summary>The wheel counts as a swipe, unless it was meant for a list on the page that has come to its end.</summary>
    public override void OnPointerScroll(PointerEvent pointer)
    {
        var isOverList = PointerEvents.Handler<IPointerScroll>(pointer.Target) is { } nearest && nearest != this;
        var isSideways = Math.Abs(pointer.Wheel.X) > Math.Abs(pointer.Wheel.Y);
        var direction = Math.Sign(isSideways ? -pointer.Wheel.X : isOverList ? 0 : pointer.Wheel.Y);
        if (!Enabled || direction == 0 || Clock.UnscaledTime < nextWheel)
            return;
        nextWheel = Clock.UnscaledTime + WheelPause;
        onDragEnded.Raise(direction, direction * ShortestSwipe);
    }
}
