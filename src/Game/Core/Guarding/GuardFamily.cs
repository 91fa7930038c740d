namespace Cellora;

/// <summary>How the guard logs for a group of modules: failures first, then calls that took too long.</summary>
enum GuardFamily
{
    /// <summary>Screens and game code: warnings of <see cref="R7NLogger"/>.</summary>
    Game,

    /// <summary>Utilities and the UI kit: warnings of <see cref="Debugger"/>.</summary>
    Utility,

    /// <summary>The logging core's companions.</summary>
    Diagnostics,

    /// <summary>Requests and caches: failures are daily business, so they are only warnings.</summary>
    Network,

    /// <summary>Platform core, store, ads, account, analytics: failures reach the crash reports as errors.</summary>
    Platform,

    /// <summary>Log senders and the store's update check: like the platform, but slow calls are reported as in game code.</summary>
    Service,

    /// <summary>Work that nobody waits for: like the platform, but it may take as long as it likes.</summary>
    Background,
}
