namespace Cellora;

/// <summary>Hands warnings and failures to the crash reports.</summary>
static class CrashlyticsInitializer
{
    static readonly DebuggerInitializer gate = new();
    static ICrashReporter[] reporters = [];

    static CrashlyticsInitializer() => App.Resetting += () => reporters = [];

    /// <summary>Called once, before the first scene.</summary>
    public static void InitCrashlytics(ICrashReporter crashReporter)
    {
        AddReporter(crashReporter);
        R7NLogger.OnSendAllowedLog += OnSendAllowedLog;
        R7NLogger.OnSendAllowedLogWithException += OnSendAllowedLogWithException;
        Debugger.OnSendAllowedLog += OnSendAllowedLog;
        Log.Written += OnEngineLog;
        ReportUnheard();
        Platform.OnChangeConsentAgree += (_, _) => TellWhoPlays();
        AppDomain.CurrentDomain.UnhandledException -= OnUnresolvedExceptionHandler;
        AppDomain.CurrentDomain.UnhandledException += OnUnresolvedExceptionHandler;
    }

    public static void AddReporter(ICrashReporter reporter) => reporters = [.. reporters, reporter];

    /// <summary>Notes a failure that the game survives.</summary>
    public static void ReportCrashlyticsNonFatal(Exception exception) => Tell(reporter => reporter.ReportException(exception));

    /// <summary>A fact that goes along with later reports.</summary>
    public static void SetCustomKey(string key, string value) => Tell(reporter => reporter.SetCustomKey(key, value));

    static void OnSendAllowedLog(LogLevel level, string message) =>
        OnSendAllowedLogWithException(level, message, new LoggedException(message));

    static void OnSendAllowedLogWithException(LogLevel level, string message, Exception exception)
    {
        if (level is LogLevel.Warning or LogLevel.Error or LogLevel.Assert)
            Tell(reporter => reporter.Log(message));
        if (level is LogLevel.Error or LogLevel.Assert)
            ReportCrashlyticsNonFatal(exception);
    }

    /// <summary>
    /// Failures that the frame loop has caught. The loggers' own lines come here too, but they have reported them.
    /// </summary>
    static void OnEngineLog(LogKind kind, string text)
    {
        if (kind == LogKind.Error && !EngineDebuggerWriter.IsWriting && !gate.IsDebuggerBlocked())
            ReportCrashlyticsNonFatal(new LoggedException(text));
    }

    static void OnUnresolvedExceptionHandler(object sender, UnhandledExceptionEventArgs args)
    {
        if (args.ExceptionObject is Exception exception)
            ReportCrashlyticsNonFatal(exception);
    }

    /// <summary>Reports carry the player's id only as long as he agrees.</summary>
    static void TellWhoPlays()
    {
        var isAllowed = !gate.IsDebuggerBlocked();
        Tell(reporter => reporter.SetUserId(isAllowed ? Profile.VID : ""));
        SetCustomKey("it", isAllowed ? Profile.InstallTimeStr : "");
        SetCustomKey("iv", isAllowed ? Profile.InstallVersion + Profile.InstallPrefix : "");
        ReportUnheard();
    }

    /// <summary>Damaged preferences may have taken the player's agreement with them: then their report waits for a new one.</summary>
    static void ReportUnheard()
    {
        while (!Log.Unheard.IsEmpty && !gate.IsDebuggerBlocked() && Log.Unheard.TryDequeue(out var error))
            ReportCrashlyticsNonFatal(new LoggedException(error));
    }

    static void Tell(Action<ICrashReporter> call) => Array.ForEach(reporters, call);
}
