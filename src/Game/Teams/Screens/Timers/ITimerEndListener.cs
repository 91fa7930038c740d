namespace Cellora.Teams;

interface ITimerEndListener : ITimerListener
{
    /// <summary>It has heard of this end. Setting the timer again takes that back.</summary>
    bool IsEventInvoked { get; set; }

    void OnTimerEnd(string timerKey, TeamTimer timer);
}
