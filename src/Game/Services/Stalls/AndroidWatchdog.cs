/*
 * Passes the calls of IWatchdog on to the plugin's own watchdog, which StartWatchdog makes, and
 * turns seconds into milliseconds on the way.
 */
namespace Cellora.Services;

/// <summary>Lets the phone's plugin watch. Without that it keeps its time-out and knows of no stall.</summary>
sealed class AndroidWatchdog(IAndroid phone) : IWatchdog
{
    float _timeout;
    IAnrWatchdog? _watchdog;

    public float Timeout
    {
        get => _timeout;
        set
        {
            if (_watchdog == null)
                return;
            _watchdog.setTimeout(InMilliseconds(value));
            _timeout = value;
        }
    }

    public void StartWatchdog(float timeout)
    {
        // Stored first, so that Timeout tells this value even if a plugin call below throws.
        _timeout = timeout;
        var activity = phone.Activity;
        _watchdog = phone.MakeWatchdog();
        _watchdog.setContext(activity);
        _watchdog.startWatchdog(InMilliseconds(timeout));
    }

    public string GetStacktrace() => _watchdog?.getStacktrace() ?? "";

    /// <summary>
    /// The cast cuts off fractions: 9 s gives 9000, 0.0015 s gives 1.
    /// </summary>
    static long InMilliseconds(float seconds) => (long)(seconds * 1000);
}
