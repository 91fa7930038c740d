/*
 * Reaches the log as a number through the casts in ClearState and SendNarrownessLog.
 */
namespace Cellora.Analytics;

enum WinInfo
{
    CANCEL = -1,
    FAIL,
    WIN,
}
