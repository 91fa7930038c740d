namespace Cellora;

/// <summary>
/// The console stays silent for players. Whoever starts the game with the variable CELLORA_LOG reads along from the level that it
/// names, "Warning" for example, whatever the user level says.
/// </summary>
static class DeveloperConsole
{
    const string LevelVariable = "CELLORA_LOG";

    /// <summary>Called once, when the loggers are ready.</summary>
    public static void Open()
    {
        var asked = Environment.GetEnvironmentVariable(LevelVariable);
        if (string.IsNullOrEmpty(asked))
            return;
        if (!Enum.TryParse<LogLevel>(asked, ignoreCase: true, out var named) || !Enum.IsDefined(named))
        {
            Log.Warning($"{LevelVariable} is '{asked}', which is no level. Take Verbose, Log, Warning, Error or Silent.");
            return;
        }
        var level = Usual(named);
        ReadAlong(level);
        Profile.OnCompleteSetUserLv += () => ReadAlong(level);
    }

    /// <summary>In the loggers' order, "Info" alone would hide errors.</summary>
    static LogLevel Usual(LogLevel level) => level switch
    {
        LogLevel.Debug or LogLevel.Info => LogLevel.Log,
        LogLevel.Assert or LogLevel.Critical => LogLevel.Error,
        _ => level,
    };

    static void ReadAlong(LogLevel level)
    {
        if (R7NLogger.CurrentLogLevel > level)
            R7NLogger.SetCurrentLogLevel(level);
        if (Debugger.CurrentLogLevel > level)
            Debugger.SetCurrentLogLevel(level);
        Log.ToConsole = level != LogLevel.Silent;
        Log.ShowsPlain |= level < LogLevel.Warning;
    }
}
