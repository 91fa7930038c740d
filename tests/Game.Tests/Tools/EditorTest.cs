/*
 * Opens the editor scene with package Sky in the constructor, so that a test can start with clicks
 * and wait with Work for whatever the editor has begun.
 */
using Cellora.Tools;

namespace Cellora.Game.Tests;

/// <summary>The level editor, open on a project folder of its own.</summary>
public abstract class EditorTest : PackageFolderTest
{
    protected EditorTest()
    {
        StartSetups();
        Screen.Resize(1400, 900);
        SceneBridge.ChangeTo(EditSceneHandler.SceneName);
        StepUntil(static () => !SceneBridge.IsChanging);
        Editor = Scenes.Find<EditSceneHandler>()!;
        Editor.conditions.SetPackName("Sky");
    }

    internal EditSceneHandler Editor { get; }

    protected void Work()
    {
        StepUntil(() => !Editor.IsBusy, 120);
        Step();
    }

    /// <summary>Closes an alert that says so.</summary>
    protected void Hear(string words) => Answer(words, "OK");

    protected void Answer(string words, string button)
    {
        // Gives the alert time to appear. The button is clicked only after the words are found, so
        // an unexpected alert fails the test instead of being answered.
        Pass(0.3f);
        Assert.Contains(Sight.Texts, text => text.Contains(words, StringComparison.Ordinal));
        Click(button);
    }
}
