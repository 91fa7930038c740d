namespace Cellora;

/// <summary>The composition root: what happens at the start, in which order.</summary>
public sealed class CelloraGame : Setup
{
    public override string Name => "Cellora";

    public override void Register() => RuntimeGeneratedInitializer.BeforeSplashScreen();

    public override void AssembliesLoaded()
    {
        PuzzleWidgets.Register();
        Templates.Add(nameof(StartScene), StartScene.Layout);
    }

    public override void BeforeFirstScene()
    {
        RuntimeGeneratedInitializer.BeforeSceneLoad();
        DataContainer.SetPostfix("MASTER"); // the levels that everybody plays as long as no others are tried out
    }

    public override void OpenFirstScene() => Scenes.Open(nameof(StartScene));

    public override void AfterFirstScene()
    {
        RuntimeGeneratedInitializer.AfterSceneLoad();
        StartPlatform().Forget();
    }

    /// <summary>Nothing of this is needed for the first picture, so it comes after it.</summary>
    static async Task StartPlatform()
    {
        await Frames.Next(2);
        await Platform.InitAsync();
    }
}
