using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Cellora;

/// <summary>
/// The log of the platform and of every module. Lines are written only while local logging is on; warnings and errors reach the crash
/// reports in any case. May be called from any thread, and never throws.
/// </summary>
[StackTraceHidden]
[LogCategory(LogCategoryAttribute.Diagnostics)]
static partial class R7NLogger
{
    const string WarningPrefix = "[WARNING]_";
    const string ErrorPrefix = "[ERROR]_";
    const string CriticalPrefix = "[CRITICAL]_";

    public static void Log(string message)
    {
        if (!state.Writes(LogLevel.Log))
            return;
        state.Writer.Log(LogLevel.Log, state.Prefix + message);
        SendRemote(LogLevel.Log, message);
    }

    public static void LogWarning(string message)
    {
        var text = $"{state.Prefix}{WarningPrefix}{message}\n";
        Write(LogLevel.Warning, text);
        SendAllowed(LogLevel.Warning, text);
    }

    public static void LogError(string message)
    {
        var stackTrace = CallStack.Text;
        var text = $"{state.Prefix}{ErrorPrefix}{message}\n{stackTrace}";
        Failures.Tell(text);
        Write(LogLevel.Error, text, stackTrace);
        SendAllowed(LogLevel.Error, text);
    }

    public static void LogError(Exception exception)
    {
        Failures.Tell(exception);
        // Listeners get the exception itself; its text is only for those who read along.
        var text = state.Writes(LogLevel.Error) ? state.Prefix + exception : state.Prefix;
        Write(LogLevel.Error, text);
        SendAllowed(LogLevel.Error, text, exception);
    }

    /// <summary>An event that must reach the maker. An exception comes first; the other values are joined.</summary>
    [Guarded(GuardFamily.Diagnostics)]
    public static void Critical(params object?[]? args)
    {
        if (args == null)
            return;
        var exception = args.FirstOrDefault() as Exception;
        var values = exception == null ? args : args[1..];
        LogSwitch.Raise(SendCriticalLog, send => send(values));
        var text = $"{state.Prefix}{CriticalPrefix}{string.Join(", ", values)}\n{CallStack.Text}";
        Failures.Tell($"{text}{exception}");
        if (state.Writes(LogLevel.Error))
            state.Writer.Log(LogLevel.Error, text);
        SendAllowed(LogLevel.Error, text, exception);
    }

    /// <summary>Writes a line of a category that was switched on in <see cref="AllowedCategories"/>.</summary>
    public static void LogWithCategory(string category, LogLevel level, string message)
    {
        if (state.Writes(level) && state.Writes(LogLevel.Warning) && AllowedCategories.Contains(category))
            state.Writer.Log(LogLevel.Warning, state.Prefix + message);
    }

    /// <summary>Warns when more than ten seconds have passed since the start time.</summary>
    public static void LogProfiling(float startTime, [CallerMemberName] string caller = "")
    {
        var seconds = R7NTime.UnscaledTime - startTime;
        if (seconds > R7NConstants.ExecThreshold)
            LogWarning(string.Create(CultureInfo.InvariantCulture, $"[Profiler]{caller} took {seconds}s exceeded ({R7NConstants.ExecThreshold}s)"));
    }
}
