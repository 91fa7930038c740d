namespace Cellora;

/// <summary>Developer traces of the game's own screens.</summary>
[Guarded]
static class ColoredDebugger
{
    /// <summary>The colour only tells readers of the code what kind of trace it is: the console has none.</summary>
    public static void Log(object? message, DebugColor color = DebugColor.Cyan) => Debugger.Verbose($"{message}");
}
