using System.Globalization;

namespace Cellora;

/// <summary>Writes to the log what the game holds whenever the system's memory runs short.</summary>
[Guarded(GuardFamily.Platform)]
sealed class MemoryReporter : IMemoryListener
{
    const float Interval = 10;
    const float Short = 0.9f;

    static MemoryReporter? mr;

    static MemoryReporter() => App.Resetting += () => mr = null;

    public static void StartReporting()
    {
        if (mr != null)
        {
            Log.Warning("MemoryReporter already running...");
            return;
        }
        var reporter = new MemoryReporter();
        if (IAndroid.Current is { } phone)
            phone.Activity.SetListener(reporter);
        else
            reporter.WatchAsync().Forget();
        mr = reporter;
    }

    public void onTrimMemory(int level, string pss)
    {
        Assertion.Check(level >= 0, "MemoryReporter.onTrimMemory level instance is less than 0");
        Missing.Check(pss, nameof(MemoryReporter));
        Log.Info(FormattableString.Invariant(
            $"MemoryReporter.OnTrimMemory({level}) : {pss}/{NativeInterface.GetTotalMemoryByMegabytes()}mb"));
    }

    /// <summary>
    /// Desktops don't tell their programs, so this looks now and then. It reports once, until there is room again.
    /// </summary>
    async Task WatchAsync()
    {
        for (var wasShort = false; ; await Frames.Delay(Interval))
        {
            var total = NativeInterface.GetTotalMemoryByMegabytes();
            var load = 1 - NativeInterface.GetAvailableMemoryByMegabytes() / total;
            if (load >= Short && !wasShort)
                onTrimMemory(
                    (int)MathF.Round(load * 100),
                    NativeInterface.GetUsedMemoryByMegabytes().ToString(CultureInfo.InvariantCulture));
            wasShort = load >= Short;
        }
    }
}
