/*
 * Names the states of a CBTimerBase, whose Update advances only a RUNNING timer. READY stands
 * first and so is the default: a new timer is ready without a Reset.
 */
namespace Cellora.Flow;

enum TimerStatus
{
    READY,
    RUNNING,
    PAUSE,
    FINISH,
}
