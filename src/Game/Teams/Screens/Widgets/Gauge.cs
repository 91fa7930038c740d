namespace Cellora.Teams;

/// <summary>Fills a bar of which only a part stands for the way from empty to full.</summary>
[Guarded]
sealed class Gauge(ProgressBar bar, float minValue = 0, float maxValue = 1)
{
    const float Seconds = 0.5f;

    Tween? filling;

    public float GetValue(float value) => minValue + (maxValue - minValue) * value;

    /// <returns>Nothing when it is instant.</returns>
    public Tween? UpdateGauge(float value, bool instant)
    {
        filling?.Kill();
        if (!instant)
            return filling = Tween.Number(bar.Value, GetValue(value), Seconds, fill => bar.Value = fill);
        bar.Value = GetValue(value);
        return null;
    }
}
