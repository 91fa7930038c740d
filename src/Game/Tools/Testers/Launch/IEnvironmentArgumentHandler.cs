namespace Cellora.Tools;

/// <summary>A tool that the command line can start. Keys are in small letters.</summary>
interface IEnvironmentArgumentHandler
{
    bool IsValidArgument(IReadOnlyDictionary<string, string> arguments);

    void Activate(IReadOnlyDictionary<string, string> environmentArguments);
}
