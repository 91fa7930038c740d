using Cellora.Flow;

namespace Cellora.Shop;

/// <summary>
/// Writes the time until Monday into a label, once a second and only while the label is seen. Then the badges are renewed.
/// </summary>
sealed class WeekendCountdown(Label label) : Component
{
    float sinceWritten;
    bool isRunning;

    /// <summary>It stays at zero on a screen that outlasts the weekend.</summary>
    public static string Text
    {
        get
        {
            var left = Clock.Now.DayOfWeek switch
            {
                DayOfWeek.Saturday => BundleBuyPopupHandler.PackSaleRemainTime + TimeSpan.FromDays(1),
                DayOfWeek.Sunday => BundleBuyPopupHandler.PackSaleRemainTime,
                _ => TimeSpan.Zero,
            };
            return FormattableString.Invariant($"{(int)left.TotalHours}:{left:mm}:{left:ss}");
        }
    }

    protected override void OnEnabled() => (sinceWritten, label.Text, isRunning) = (0, Text, Director.IsDayWeekend);

    protected override void OnFrame()
    {
        sinceWritten += Clock.Delta;
        if (sinceWritten < 1)
            return;
        (sinceWritten, label.Text) = (sinceWritten - 1, Text);
        if (!isRunning || Director.IsDayWeekend)
            return;
        isRunning = false;
        BundleBuyPopupHandler.TellOfEnd();
    }
}
