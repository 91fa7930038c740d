namespace Cellora;

/// <summary>Where both loggers write.</summary>
interface IDebuggerWriter
{
    void Log(LogLevel level, string message);

    /// <summary>From now on the lines of this level's kind end with the call stack, or no longer do.</summary>
    void SetStackTraceLogType(LogLevel level, bool shown);
}
