namespace Cellora.Flow;

/// <summary>Lets the loading screen follow the platform's start, and takes it away when its bar is full.</summary>
sealed class BootGauge(LoadingScreen screen) : IProgress<float>
{
    readonly float fillSeconds = BootWaits.GaugeFill;
    float targetProgressTo;
    float leastTo;

    public void Report(float value)
    {
        Debugger.Verbose(FormattableString.Invariant($"Platform.InitAsync Progress: {value}"));
        targetProgressTo = Math.Min(value, 1);
    }

    public void Advance(float seconds)
    {
        if (targetProgressTo <= leastTo)
            return;
        leastTo = fillSeconds > 0 ? Math.Min(leastTo + seconds / fillSeconds, 1) : targetProgressTo;
        screen.Progress = leastTo;
        if (leastTo >= 1)
            screen.FadeAway();
    }
}
