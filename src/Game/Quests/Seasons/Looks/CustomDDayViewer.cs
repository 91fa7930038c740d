using Cellora.Flow;

namespace Cellora.Quests;

/// <summary>
/// Writes how long the season still runs: days, and towards its end a running clock. Outside a season it writes nothing.
/// </summary>
sealed class CustomDDayViewer(Label timer) : Component
{
    DateTime prevTime;
    bool canCallback = true;

    public ViewerSetting Setting { get; set; } = new();

    /// <summary>Called once when the time is up.</summary>
    public Action? TimerEndCallback { get; set; }

    /// <summary>
    /// The season's end, unless another was given. Once it is known it stays, so nothing counts to next year's.
    /// </summary>
    public DateTime? DueDate { get; set; }

    /// <summary>Negative after the end.</summary>
    public double LeftSeconds { get; private set; }

    public void Refresh()
    {
        prevTime = CustomCalendar.Now;
        if (SeasonEventManager.Instance is not { IsEventSeason: true } seasons)
        {
            timer.Text = "";
            return;
        }
        var left = (DueDate ??= seasons.GetEventPeriod(isStart: false)) - prevTime;
        LeftSeconds = left.TotalSeconds;
        var isUp = LeftSeconds < 1;
        var format = left.TotalHours < Setting.DisplayStdHour ? Setting.LeftTimeFormat : Setting.DaysFormat;
        timer.Text = isUp ? "00:00:00" : format(left);
        (var isDue, canCallback) = (isUp && canCallback, !isUp);
        if (isDue)
            TimerEndCallback?.Invoke();
    }

    protected override void OnEnabled() => Refresh();

    protected override void OnFrame()
    {
        if (Math.Abs((CustomCalendar.Now - prevTime).TotalSeconds) >= 1)
            Refresh();
    }

    public sealed class ViewerSetting
    {
        /// <summary>Below so many hours the clock is shown.</summary>
        public int DisplayStdHour = 72;
        public Func<TimeSpan, string> DaysFormat = static left => FormattableString.Invariant($"{left.Days} Days");

        public Func<TimeSpan, string> LeftTimeFormat = static left =>
            FormattableString.Invariant($"{(int)left.TotalHours:D2}:{left.Minutes:D2}:{left.Seconds:D2}");
    }
}
