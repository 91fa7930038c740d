namespace Cellora;

// The scroll view moves the contents under the player's hand; this chooses where they go afterwards.
partial class HorizontalScrollRectSnap : IDragBegin, IDrag, IDragEnd, IPointerScroll
{
    readonly WheelPager wheel = new();
    double beginTime;
    float beginPosX;
    Element? beginItem;

    /// <summary>A quick swipe goes one item further, however short it is.</summary>
    public bool UseSwipeBySpeed { get; set; } = true;

    /// <summary>The longest drag that is still a swipe, in seconds.</summary>
    public float SwipeThresholdTime { get; set; } = 0.2f;

    /// <summary>The slowest swipe, in widths of the view each second.</summary>
    public float SwipeSensitivity { get; set; } = 0.3f;

    public void OnDragBegin(PointerEvent pointer)
    {
        (beginTime, beginPosX, beginItem) = (Clock.Time, pointer.PressPosition.X, TargetItem ?? GetClosestItem());
        TargetItem = null;
    }

    public void OnDrag(PointerEvent pointer) => TargetItem = null;

    public void OnDragEnd(PointerEvent pointer)
    {
        var (seconds, way) = (Clock.Time - beginTime, pointer.Position.X - beginPosX);
        if (UseSwipeBySpeed && seconds <= SwipeThresholdTime && Math.Abs(way) >= SR.Width * SwipeSensitivity * seconds)
            Step(beginItem, -Math.Sign(way), immediately: false);
        else
            TargetItem = GetClosestItem();
    }

    public void OnPointerScroll(PointerEvent pointer) =>
        Step(items.ElementAtOrDefault(lastIndex), -wheel.SwipeOf(pointer, Owner), immediately: false);
}
