/*
 * Lets a listener hear that SetTimer has created or restarted its timer.
 */
namespace Cellora.Teams;

interface ITimerAddListener : ITimerListener
{
    void OnTimerAdded(string timerKey, TeamTimer timer);
}
