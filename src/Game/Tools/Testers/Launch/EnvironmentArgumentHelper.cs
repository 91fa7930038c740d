using Cellora.Flow;

namespace Cellora.Tools;

/// <summary>Reads a command line of "Key=value" words, and starts the tools that it asks for.</summary>
static class EnvironmentArgumentHelper
{
    static readonly OrderedDictionary<string, string> environmentArguments = new(StringComparer.OrdinalIgnoreCase);
    static readonly List<IEnvironmentArgumentHandler> handlers = [];

    static EnvironmentArgumentHelper() => App.Resetting += static () =>
    {
        environmentArguments.Clear();
        handlers.Clear();
    };

    public static bool HasValidHandler => handlers.Exists(IsAsked);

    /// <summary>Why the command line can't be followed; nothing when it can, or asks for no tool.</summary>
    public static string? Fault => VaneSolverEnvironmentArgumentHandler.FindFault(environmentArguments);

    public static void StartApplication() => ParseArguments(Environment.GetCommandLineArgs());

    public static void SetEditorDebugArgument(IEnumerable<string> arguments)
    {
        if (DefineHelper.IsEditor)
            ParseArguments(arguments);
    }

    public static void ParseArguments(IEnumerable<string> arguments)
    {
        foreach (var pieces in arguments.Select(static argument => argument.Split('=')))
            environmentArguments[pieces[0].ToLowerInvariant()] = pieces.ElementAtOrDefault(1) ?? "";
    }

    public static void AddHandler(IEnvironmentArgumentHandler handler) => handlers.Add(handler);

    public static void ActivateHandler() =>
        handlers.FindAll(IsAsked).ForEach(static handler => handler.Activate(environmentArguments));

    static bool IsAsked(IEnvironmentArgumentHandler handler) => handler.IsValidArgument(environmentArguments);
}
