namespace Cellora.Tools;

/// <summary>Opens the level editor in a game that has booted.</summary>
sealed class EditorArgumentHandler : LevelEditorEnvironmentArgumentHandler
{
    public override void Activate(IReadOnlyDictionary<string, string> environmentArguments)
    {
        PopupManager.Clear(); // the title page may have greeted a newcomer
        Scenes.Add(EditorStart.Layout());
    }
}
