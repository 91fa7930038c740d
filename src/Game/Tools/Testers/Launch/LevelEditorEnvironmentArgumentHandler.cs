/*
 * Answers to the word LevelEditor, whatever its value, and leaves the start to its subclass.
 */
namespace Cellora.Tools;

abstract class LevelEditorEnvironmentArgumentHandler : IEnvironmentArgumentHandler
{
    public bool IsValidArgument(IReadOnlyDictionary<string, string> arguments) => arguments.ContainsKey("LevelEditor");

    public abstract void Activate(IReadOnlyDictionary<string, string> environmentArguments);
}
