/*
 * Forwards each call to Cellora.Debugger and shares its switch and level, but by two paths:
 * Warning and Error only pass the level filter, while LogWarning, LogError and a failed Assert are
 * also offered to the OnSendAllowedLog listeners.
 */
namespace Cellora.Corvane;

/// <summary>The platform core's name for the older log. Only its <c>Log...</c> lines reach the crash reports.</summary>
static class Debugger
{
    public static bool EnableLocalLog
    {
        get => Cellora.Debugger.EnableLocalLog;
        // Also resets the level, to Verbose when on and Silent when off, so call
        // SetCurrentLogLevel afterwards.
        set => Cellora.Debugger.EnableLocalLog = value;
    }

    public static void SetCurrentLogLevel(LogLevel level) => Cellora.Debugger.SetCurrentLogLevel(level);

    public static void Verbose(string message) => Cellora.Debugger.Log(LogLevel.Verbose, message);

    /// <summary>
    /// Written as Verbose, so a current level of LogLevel.Log already hides it.
    /// </summary>
    public static void Log(string message) => Verbose(message);

    public static void Debug(string message) => Cellora.Debugger.Log(LogLevel.Debug, message);

    public static void Info(string message) => Cellora.Debugger.Log(LogLevel.Info, message);

    public static void Warning(string message) => Cellora.Debugger.Log(LogLevel.Warning, message);

    public static void LogWarning(string message) => Cellora.Debugger.Warning(message);

    public static void Error(string message) => Cellora.Debugger.Log(LogLevel.Error, message);

    public static void LogError(string message) => Cellora.Debugger.Error(message);

    public static void Assert(bool condition, string message = "") => Cellora.Debugger.Assert(condition, message);
}
