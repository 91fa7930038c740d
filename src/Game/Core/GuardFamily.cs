namespace Cellora;

/// <summary>How the guard logs for a group of modules: failures first, then calls that took too long.</summary>
public enum GuardFamily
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

    /// <summary>Other platform modules; they differ in the text about slow calls.</summary>
    Module,

    /// <summary>Senders of the maker's log service; they differ in the text about slow calls.</summary>
    LogService,
}
