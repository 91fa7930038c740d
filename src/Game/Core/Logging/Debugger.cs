using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Cellora;

/// <summary>
/// The older log, used by the utilities and the UI kit. It has its own level and listeners, and passes its lines on without the
/// prefixes of <see cref="R7NLogger"/>.
/// </summary>
[StackTraceHidden]
[LogCategory(LogCategoryAttribute.Diagnostics)]
static partial class Debugger
{
    public static void Verbose(string message) => Log(LogLevel.Verbose, message);

    public static void Log(string message) => Log(LogLevel.Verbose, message);

    public static void Debug(string message) => Log(LogLevel.Debug, message);

    /// <summary>Never shown on the console.</summary>
    public static void Info(string message) => Log(LogLevel.Info, message);

    public static void LogWarning(string message) => Warning(message);

    public static void Warning(string message)
    {
        Log(LogLevel.Warning, message);
        SendAllowed(LogLevel.Warning, message);
    }

    public static void LogError(string message) => Error(message);

    public static void Error(string message)
    {
        Log(LogLevel.Error, message);
        SendAllowed(LogLevel.Error, message);
    }

    [Guarded(GuardFamily.Diagnostics)]
    public static void Critical(params object?[]? args)
    {
        if (args == null)
            return;
        LogSwitch.Raise(R7NLogger.SendCriticalLog, send => send(args));
        var text = string.Join(", ", args);
        Log(LogLevel.Critical, text);
        SendAllowed(LogLevel.Error, $"{text}\n{CallStack.Text}");
    }

    /// <summary>Reports a condition that doesn't hold; the caller goes on.</summary>
    public static void Assert(bool condition, string message = "")
    {
        if (condition)
            return;
        var text = $"[WARNING]_{message.Replace(' ', '_')}\n{CallStack.Text}";
        Failures.Tell($"Assertion failed: {message}\n{CallStack.Text}");
        if (state.Writes(LogLevel.Assert))
            state.Writer.Log(LogLevel.Assert, text);
        SendAllowed(LogLevel.Assert, text);
    }

    /// <summary>Reports that the calling code should never have been reached.</summary>
    public static void Assert(string message, [CallerMemberName] string method = "", [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Assert(false, $"{Path.GetFileNameWithoutExtension(file)}.{method}(L:{line}) {message}");

    /// <summary>Writes a line of a category that was switched on in <see cref="AllowedCategories"/>.</summary>
    public static void LogWithCategory(string category, LogLevel level, string message)
    {
        if (AllowedCategories.Contains(category))
            Log(level, message);
    }

    public static void Log(LogLevel level, string message)
    {
        if (level is LogLevel.Error or LogLevel.Assert or LogLevel.Critical)
            Failures.Tell(message);
        if (state.Writes(level))
            state.Writer.Log(level, state.Prefix + message);
    }
}
