using Cellora.Consent;

namespace Cellora.Flow;

/// <summary>The first scene: nothing else starts before the player has answered what he must be asked.</summary>
[Guarded]
sealed class EmptyScene : Component
{
    public static SceneObject Layout() => new() { new EmptyScene(), new LoadingScreen(hasBar: false) };

    protected override void OnStarted() => StartGameAsync().Forget();

    static async Task StartGameAsync()
    {
        await Frames.Next(); // the first picture doesn't wait for any of this
        await StartSteps.Run(
            Controllers.CheckAgeAsync,
            JxConsentHelper.BeginAsyncWithSystemAlert,
            JxConsentHelper.BeginCmpAsync,
            JxConsentHelper.BeginATTAsync);
        Scenes.Load(LoadingHandler.SceneName);
    }
}
