/*
 * A row whose bar and fraction are moved together by UpdateGauge. Instant updates and tween steps
 * both go through Show, which keeps the value reached, so that the next count can start from
 * there.
 */
namespace Cellora.Teams;

/// <summary>A bar with "3/5" beside it.</summary>
[Guarded]
sealed class GaugeWithText : Row
{
    readonly Label gaugeText;
    Tween? counting;
    float current;

    public GaugeWithText()
    {
        Spacing = 12;
        Add(Bar = new ProgressBar { Grows = true });
        Add(gaugeText = new Label("", Fonts.Badge) { Color = Palette.Umber });
    }

    public ProgressBar Bar { get; }
    public int MaxValue { get; set; }
    public string Text => gaugeText.Text;
    /// <summary>
    /// The margin grows with the numbers, as float errors do: for 5 of 5 it is 0.000005.
    /// </summary>
    public bool IsFull => Math.Abs(current - MaxValue) <= 1e-6f * Math.Max(current, MaxValue);

    /// <summary>Unless it is instant it counts on from what it shows now.</summary>
    public Tween? UpdateGauge(int value, int maxValue, bool instant, float duration = 0.5f)
    {
        // An older count that went on would write to the same bar and label.
        counting?.Kill();
        MaxValue = maxValue;
        // Show divides by MaxValue, so zero is handled apart.
        if (maxValue == 0)
        {
            Bar.Value = 0;
            UpdateText(0, 0);
        }
        else if (instant)
            Show(value);
        else
            return counting = Tween.Number(current, value, duration, Show);
        return null;
    }

    public void UpdateText(int curValue, int maxValue) => gaugeText.Text = TeamLook.Fraction(curValue, maxValue);

    void Show(float value)
    {
        (current, Bar.Value) = (value, value / MaxValue);
        UpdateText((int)MathF.Round(value), MaxValue);
    }
}
