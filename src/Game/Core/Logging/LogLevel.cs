namespace Cellora;

/// <summary>A line is written when its level is at least the logger's current one.</summary>
enum LogLevel
{
    Verbose,
    Log,
    Debug,
    Warning,
    Error,
    Info,
    Assert,
    Critical,

    /// <summary>As a current level: nothing is written.</summary>
    Silent,
}
