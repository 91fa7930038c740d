namespace Cellora.Teams;

/// <summary>Follows a timer of the <see cref="LocalTimerManager"/>, in the ways that it implements.</summary>
interface ITimerListener;

interface ITimerRunningListener : ITimerListener
{
    void OnTimerRunning(string timerKey, TeamTimer timer);
}

interface ITimerAddListener : ITimerListener
{
    void OnTimerAdded(string timerKey, TeamTimer timer);
}

interface ITimerEndListener : ITimerListener
{
    /// <summary>It has heard of this end. Setting the timer again takes that back.</summary>
    bool IsEventInvoked { get; set; }

    void OnTimerEnd(string timerKey, TeamTimer timer);
}
