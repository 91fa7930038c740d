namespace Cellora.Tools;

/// <summary>For a game that a learning agent can play. Ours has none.</summary>
abstract class MLAgentEnvironmentArgumentHandler : IEnvironmentArgumentHandler
{
    public bool IsValidArgument(IReadOnlyDictionary<string, string> arguments) => arguments.ContainsKey("MLAgent");

    public abstract void Activate(IReadOnlyDictionary<string, string> environmentArguments);
}
