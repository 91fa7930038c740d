namespace Cellora;

/// <summary>
/// Seconds of play since the start: not scaled, and standing still while the game is paused. The main thread looks at the real
/// clock only once a frame.
/// </summary>
sealed class R7NTime : Component
{
    static double secondsPaused;
    static double stoppedAt = double.NaN;
    static float cachedTime;
    static int lastUpdateFrame = -1;

    static R7NTime() => App.Resetting += () => (secondsPaused, stoppedAt, cachedTime, lastUpdateFrame) = (0, double.NaN, 0, -1);

    public static float UnscaledTime
    {
        get
        {
            if (Environment.CurrentManagedThreadId != R7NLogger.MainThreadId)
                return (float)Elapsed;
            if (lastUpdateFrame != Clock.Frame)
                (cachedTime, lastUpdateFrame) = ((float)Elapsed, Clock.Frame);
            return cachedTime;
        }
    }

    /// <summary>The same, but no newer than this frame on any thread: good enough for the guard, and almost free.</summary>
    internal static float FrameTime => lastUpdateFrame == Clock.Frame ? cachedTime : UnscaledTime;

    static double Elapsed => double.IsNaN(stoppedAt) ? Clock.RealTime - secondsPaused : stoppedAt;

    /// <summary>From now on the clock hears of pauses, whatever the scene.</summary>
    public static void CreateSceneObject() => Scenes.Keep(new SceneObject("R7NTime") { new R7NTime() });

    /// <summary>Stops the clock, or lets it go on from where it stopped.</summary>
    public static void UpdateStopwatch(bool isPaused)
    {
        if (isPaused)
            stoppedAt = Elapsed;
        else if (!double.IsNaN(stoppedAt))
            (secondsPaused, stoppedAt) = (Clock.RealTime - stoppedAt, double.NaN);
    }

    protected override void OnPaused(bool paused) => UpdateStopwatch(paused);
}
