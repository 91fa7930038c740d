using Cellora.Flow;

namespace Cellora;

/// <summary>What the engine starts. What each folder does in a phase stands in its own setup.</summary>
public sealed class CelloraGame : Setup
{
    public override string Name => "Cellora";

    public override void Register() => RuntimeGeneratedInitializer.SubsystemRegistration();

    public override void AssembliesLoaded() => RuntimeGeneratedInitializer.AfterAssembliesLoaded();

    public override void BeforeFirstScene() => RuntimeGeneratedInitializer.BeforeSceneLoad();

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
