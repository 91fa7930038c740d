namespace Cellora;

/// <summary>Writes to the log what the game holds whenever the system's memory runs short.</summary>
static class MemoryReporter
{
    const float Interval = 10;
    const float Short = 0.9f;

    static bool isRunning;

    static MemoryReporter() => App.Resetting += () => isRunning = false;

    public static void StartReporting()
    {
        if (isRunning)
        {
            Log.Warning("MemoryReporter already running...");
            return;
        }
        isRunning = true;
        WatchAsync().Forget();
    }

    /// <summary>
    /// Desktops don't tell their programs, so this looks now and then. It reports once, until there is room again.
    /// </summary>
    static async Task WatchAsync()
    {
        for (var wasShort = false; ; await Frames.Delay(Interval))
        {
            var total = NativeInterface.GetTotalMemoryByMegabytes();
            var load = 1 - NativeInterface.GetAvailableMemoryByMegabytes() / total;
            if (load >= Short && !wasShort)
                Log.Info(FormattableString.Invariant(
                    $"MemoryReporter.OnTrimMemory({load * 100:0}) : {NativeInterface.GetUsedMemoryByMegabytes()}/{total}mb"));
            wasShort = load >= Short;
        }
    }
}
