namespace Cellora.Ads;

/// <summary>A log for ad code whose lines somebody else wants to hear as well.</summary>
static class PromotionLog
{
    static PromotionLog() => App.Resetting += () => (LogVerboseAction, LogWarningAction, LogErrorAction) = (null, null, null);

    public static Action<string>? LogVerboseAction { get; set; }

    public static Action<string>? LogWarningAction { get; set; }

    public static Action<string>? LogErrorAction { get; set; }

    public static void Verbose(string message) => Write(message, LogVerboseAction, R7NLogger.Log);

    public static void Warning(string message) => Write(message, LogWarningAction, R7NLogger.LogWarning);

    /// <summary>Written as a warning: an ad that fails is no case for the crash reports.</summary>
    public static void Error(string message) => Write(message, LogErrorAction, R7NLogger.LogWarning);

    public static void Assert(bool condition, string message)
    {
        if (!condition)
            Write(message, LogErrorAction, static text => Assertion.Check(false, text));
    }

    static void Write(string message, Action<string>? listener, Action<string> log)
    {
        listener.Raise(message);
        log(message);
    }
}
