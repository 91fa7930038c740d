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
        if (!Enum.TryParse<LogLevel>(Environment.GetEnvironmentVariable(LevelVariable), ignoreCase: true, out var level))
            return;
        ReadAlong(level);
        Profile.OnCompleteSetUserLv += () => ReadAlong(level);
    }

    static void ReadAlong(LogLevel level)
    {
        if (R7NLogger.CurrentLogLevel > level)
            R7NLogger.SetCurrentLogLevel(level);
        if (Debugger.CurrentLogLevel > level)
            Debugger.SetCurrentLogLevel(level);
        Log.ToConsole = true;
        Log.ShowsPlain |= level < LogLevel.Warning;
    }
}
