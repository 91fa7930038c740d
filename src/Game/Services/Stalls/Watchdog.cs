namespace Cellora.Services;

/// <summary>Watches the main thread from the first scene to the end of the program.</summary>
static class Watchdog
{
    const float DefaultTimeout = 9;
    const float SmallestChange = 0.01f;

    static IWatchdog? implementation;

    static Watchdog() => App.Resetting += () =>
    {
        (implementation as IDisposable)?.Dispose();
        implementation = null;
    };

    /// <summary>Seconds without a frame that count as a stall.</summary>
    public static float Timeout
    {
        get => Started?.Timeout ?? 0;
        set
        {
            if (Started is { } watchdog && Math.Abs(watchdog.Timeout - value) > SmallestChange)
                watchdog.Timeout = value;
        }
    }

    static IWatchdog? Started
    {
        get
        {
            if (implementation is null)
                Log.Error("[Watchdog] Not started.");
            return implementation;
        }
    }

    /// <summary>One that fails to start is not tried again: the game goes on without it.</summary>
    [Guarded(GuardFamily.Platform)]
    public static void Start()
    {
        if (implementation != null)
            return;
        implementation = IAndroid.Current is { } phone ? new AndroidWatchdog(phone)
            : System.Diagnostics.Debugger.IsAttached ? new DefaultWatchdog()
            : new DesktopWatchdog(Device.DataFolder);
        implementation.StartWatchdog(DefaultTimeout);
    }

    public static bool TryGetStacktrace(out string stacktrace)
    {
        stacktrace = implementation?.GetStacktrace() ?? "";
        return stacktrace != "";
    }
}
