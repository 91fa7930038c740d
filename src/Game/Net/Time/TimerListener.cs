namespace Cellora.Net;

/// <param name="Callback">Gets the timer's start and end.</param>
sealed record TimerListener(int Key, TimerEventType EventType, Action<DateTime, DateTime> Callback)
{
    /// <summary>It has heard of the present end.</summary>
    public bool IsEventInvoked { get; set; }
}
