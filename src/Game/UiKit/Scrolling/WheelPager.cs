namespace Cellora;

/// <summary>Reads the wheel, and the keys that stand in for it, as swipes over pages that lie side by side.</summary>
sealed class WheelPager
{
    /// <summary>One turn of the wheel comes as many notches, and shall turn one page.</summary>
    const float Pause = 0.3f;

    /// <summary>
    /// In notches, and within the same time: fingers on a trackpad also stray a little. A slow click of a Mac's wheel is no more than this.
    /// </summary>
    const float ShortestTurn = 0.1f;

    /// <summary>
    /// One stroke sideways on a trackpad turns one page, too, however long it takes: it ends when the fingers rest or lift for so
    /// long. A wheel that goes on being turned up or down means further pages. One held to the side can't be told from a stroke.
    /// </summary>
    const float StrokeGap = 0.15f;

    /// <summary>More than there are anywhere.</summary>
    const int AllPages = 1000;

    double end;
    double strokeEnd;
    float turned;

    /// <summary>
    /// +1 as for a swipe to the right, -1 to the left, and beyond the last page for Home and End. 0 also for what a list on the page
    /// hands on at its end.
    /// </summary>
    public int SwipeOf(PointerEvent pointer, SceneObject pager)
    {
        var isOverList = PointerEvents.Handler<IPointerScroll>(pointer.Target) is { } nearest && nearest != pager;
        var isSideways = Math.Abs(pointer.Wheel.X) > Math.Abs(pointer.Wheel.Y);
        var turns = isSideways ? -pointer.Wheel.X : isOverList ? 0 : pointer.Wheel.Y;
        if (pointer.IsPaging)
            return (int)Math.Clamp(turns, -AllPages, AllPages);
        var now = Clock.UnscaledTime;
        if (isSideways && now < strokeEnd && turns * turned > 0)
            strokeEnd = now + StrokeGap;
        if (now >= Math.Max(end, strokeEnd))
            (end, turned) = (now + Pause, 0);
        if (Math.Abs(turned) >= ShortestTurn)
            return 0; // this turn has had its page
        turned += turns;
        if (Math.Abs(turned) < ShortestTurn)
            return 0;
        (end, strokeEnd) = (now + Pause, now + StrokeGap);
        return Math.Sign(turned);
    }
}
