namespace Cellora.Net;

enum TimerEventType
{
    TimerAdded,

    /// <summary>Three times a second.</summary>
    TimerRunning,

    /// <summary>Once for each end, however long ago that was.</summary>
    TimerEnd,
}
