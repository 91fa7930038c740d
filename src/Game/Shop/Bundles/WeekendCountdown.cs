namespace Cellora.Shop;

/// <summary>Writes the time until Monday into a label, once a second and only while the label is seen.</summary>
sealed class WeekendCountdown(Label label) : Component
{
    float sinceWritten;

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

    protected override void OnEnabled() => (sinceWritten, label.Text) = (0, Text);

    protected override void OnFrame()
    {
        sinceWritten += Clock.Delta;
        if (sinceWritten >= 1)
            (sinceWritten, label.Text) = (sinceWritten - 1, Text);
    }
}
