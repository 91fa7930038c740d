/*
 * The callback for a listener that follows its timer while it runs.
 */
namespace Cellora.Teams;

interface ITimerRunningListener : ITimerListener
{
    void OnTimerRunning(string timerKey, TeamTimer timer);
}
