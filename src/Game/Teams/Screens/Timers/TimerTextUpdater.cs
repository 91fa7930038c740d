using Cellora.Net;

namespace Cellora.Teams;

/// <summary>Shows what is left of a countdown in the first label of its object, as long as that is active.</summary>
[Guarded]
sealed class TimerTextUpdater(TimerTypeImpl timerType) : Component
{
    /// <summary>An end that has passed is found on waking, and then reported once more by the manager.</summary>
    DateTime? toldEnd;

    public event Action? OnTimerEnd;

    public string FinishedText { get; init; } = "Finished!";

    static TimerManager Timers => TimerManager.Instance;

    protected override void OnEnabled()
    {
        if (timerType == TimerTypeImpl.None)
            return;

        toldEnd = null;
        Listen(TimerEventType.TimerRunning, ShowRest);
        Listen(TimerEventType.TimerEnd, Finish);
        var end = Timers.GetEndTime(timerType);
        if (DateTimeWrapper.NowUtc < end)
            ShowRest(end);
        else
            Finish(end);
    }

    void Listen(TimerEventType kind, Action<DateTime> hear)
    {
        var key = 0;
        SubscribeUntilDisabled(
            () => key = Timers.AddListener(timerType, kind, (_, end) => hear(end)), () => Timers.RemoveListener(timerType, key));
    }

    void ShowRest(DateTime end) => Show(LocalTimerManager.ToString(end - DateTimeWrapper.NowUtc, timerType.DisplayFormat));

    void Finish(DateTime end)
    {
        Show(FinishedText);
        if (toldEnd == end)
            return;
        toldEnd = end;
        OnTimerEnd.Raise();
    }

    void Show(string text) => Owner.FindBelow<Label>()?.Text = text;
}
