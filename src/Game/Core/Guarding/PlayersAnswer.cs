namespace Cellora;

/// <summary>An operation that waits for an alert or a popup is not slow: the player reads as long as they like.</summary>
static class PlayersAnswer
{
    static double popupAnsweredAt = double.NegativeInfinity;

    static PlayersAnswer() => App.Resetting += static () => popupAnsweredAt = double.NegativeInfinity;

    public static bool IsRecent => Clock.RealTime - Math.Max(Alerts.AnsweredAt, popupAnsweredAt) <= R7NConstants.ExecThreshold;

    public static void NoteFromPopup() => popupAnsweredAt = Clock.RealTime;
}
