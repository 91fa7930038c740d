/*
 * Hands three steps of the start on to RuntimeGeneratedInitializer and leaves OpenFirstScene
 * empty, so the initialisers run but no scene is opened here.
 */
namespace Cellora.Bench;

/// <summary>The start of the game without its first scene.</summary>
sealed class EmptyGame : Setup
{
    public override string Name => "Start";

    public override void Register() => RuntimeGeneratedInitializer.SubsystemRegistration();

    public override void AssembliesLoaded() => RuntimeGeneratedInitializer.AfterAssembliesLoaded();

    public override void BeforeFirstScene() => RuntimeGeneratedInitializer.BeforeSceneLoad();

    public override void OpenFirstScene() { }
}
