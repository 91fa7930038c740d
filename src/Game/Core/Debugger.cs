using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Cellora;

/// <summary>
/// The older log, used by the utilities and the UI kit. It has its own level and listeners, and passes its lines on without the
/// prefixes of <see cref="R7NLogger"/>.
/// </summary>
[StackTraceHidden]
public static class Debugger
{
    static readonly EngineDebuggerWriter writer = new();
    static LogSwitch state = new(LogLevel.Verbose);

    static Debugger() => App.Resetting += () => (state, OnSendAllowedLog) = (new(LogLevel.Verbose), null);

    /// <summary>Warnings, errors and failed assertions, written or not, as long as the player agrees.</summary>
    public static event Action<LogLevel, string>? OnSendAllowedLog;

    public static LogLevel CurrentLogLevel
    {
        get => state.CurrentLevel;
        set => state.CurrentLevel = value;
    }

    public static bool EnableLocalLog
    {
        get => state.Enabled;
        set => state.Enabled = value;
    }

    public static IDebuggerInitializer DebuggerInitializer
    {
        set
        {
            Engine.Log.Info("[Debugger] Initializing...");
            state.Gate = value;
            Engine.Log.Info($"[Debugger] Initialized with LogLevel: {CurrentLogLevel}");
        }
    }

    /// <summary>Called once at the start, on the main thread.</summary>
    public static void OnRuntimeMethodLoad() => state.MainThreadId = Environment.CurrentManagedThreadId;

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

    public static void Critical(params object?[] args)
    {
        var text = string.Join(", ", args);
        Log(LogLevel.Critical, text);
        R7NLogger.SendCriticalLog?.Invoke(args);
        SendAllowed(LogLevel.Error, $"{text}\n{CallStack.Text}");
    }

    /// <summary>Reports a condition that doesn't hold; the caller goes on.</summary>
    public static void Assert(bool condition, string message = "")
    {
        if (condition)
            return;
        var text = $"[WARNING]_{message.Replace(' ', '_')}\n{CallStack.Text}";
        if (state.Writes(LogLevel.Assert))
            writer.Log(LogLevel.Assert, text);
        SendAllowed(LogLevel.Assert, text);
    }

    /// <summary>Reports that the calling code should never have been reached.</summary>
    public static void Assert(string message, [CallerMemberName] string method = "", [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Assert(false, $"{Path.GetFileNameWithoutExtension(file)}.{method}(L:{line}) {message}");

    public static void Log(LogLevel level, string message)
    {
        if (state.Writes(level))
            writer.Log(level, state.Prefix + message);
    }

    static void SendAllowed(LogLevel level, string text) => state.RaiseAllowed(OnSendAllowedLog, listener => listener(level, text));
}
