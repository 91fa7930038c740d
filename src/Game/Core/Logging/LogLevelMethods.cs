namespace Cellora;

/// <summary>The loggers know more levels than the engine's console knows kinds of lines.</summary>
static class LogLevelMethods
{
    public static LogKind ToLogType(this LogLevel level) => level switch
    {
        LogLevel.Error => LogKind.Error,
        LogLevel.Warning => LogKind.Warning,
        _ => LogKind.Info,
    };

    public static LogLevel FromLogType(LogKind type) => type switch
    {
        LogKind.Error => LogLevel.Error,
        LogKind.Warning => LogLevel.Warning,
        _ => LogLevel.Log,
    };

    /// <summary>The level in one letter.</summary>
    public static string ToPrefix(this LogLevel level) => level.ToString()[..1];
}
