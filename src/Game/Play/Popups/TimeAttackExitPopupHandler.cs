/*
 * Gives LeavePopupHandler its two texts; the base closes with the answer.
 */
namespace Cellora.Play;

sealed class TimeAttackExitPopupHandler()
    : LeavePopupHandler("Leave the time attack?", "The next one starts with the first puzzle again.");
