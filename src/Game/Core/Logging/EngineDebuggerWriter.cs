/*
 * Sends each line to the engine's log by its level, adding the call stack if that is switched on
 * for its kind, and marks the thread while it writes.
 */
using System.Diagnostics;

namespace Cellora;

/// <summary>Writes to the engine's console.</summary>
[StackTraceHidden]
sealed class EngineDebuggerWriter : IDebuggerWriter
{
    /// <summary>
    /// Holds kinds, not levels: switching Debug on also covers Verbose and Assert, since ToLogType
    /// maps all three to LogKind.Info.
    /// </summary>
    readonly HashSet<LogKind> withStackTrace = [];

    /// <summary>The line that this thread writes to the engine's log comes from one of the game's loggers.</summary>
    [field: ThreadStatic]
    public static bool IsWriting { get; private set; }

    public void Log(LogLevel level, string message)
    {
        if (withStackTrace.Contains(level.ToLogType()))
            message += "\n" + CallStack.Text;
        // Set before the engine is called, because its Written handlers run on this thread during
        // the call.
        IsWriting = true;
        // Info and Critical match no case, so they add no console line.
        switch (level)
        {
            case LogLevel.Verbose or LogLevel.Log or LogLevel.Debug:
                Engine.Log.Info(message);
                break;
            case LogLevel.Warning:
                Engine.Log.Warning(message);
                break;
            case LogLevel.Error or LogLevel.Assert:
                Engine.Log.Error(message);
                break;
        }
        IsWriting = false;
    }

    public void SetStackTraceLogType(LogLevel level, bool shown)
    {
        if (shown)
            withStackTrace.Add(level.ToLogType());
        else
            withStackTrace.Remove(level.ToLogType());
    }
}
