namespace Cellora.Services;

/// <summary>Watches nothing. For a game under a debugger, where every breakpoint would look like a stall.</summary>
sealed class DefaultWatchdog : IWatchdog
{
    public float Timeout
    {
        get;
        set
        {
            field = value;
            Log.Info(FormattableString.Invariant($"[Watchdog] Timeout set to {value:F2}s"));
        }
    }

    public void StartWatchdog(float timeout)
    {
        Timeout = timeout;
        Log.Info("[Watchdog] ANR Watchdog started.");
    }

    public string GetStacktrace() => "";
}
