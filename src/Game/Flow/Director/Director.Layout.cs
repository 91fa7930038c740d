using Cellora.Services;

namespace Cellora.Flow;

partial class Director
{
    BootGauge? Gauge { get; init; }

    /// <summary>The scene "play". Pages and popups join it when they are first shown.</summary>
    public static SceneObject Layout()
    {
        if (Scenes.Find<Director>() is not null)
            return new() { new Restart() };
        var screen = new LoadingScreen();
        return new()
        {
            screen,
            new SceneObject(nameof(Director)) { new Director { Gauge = new(screen) }, new OrientationObserver(), new LogFileUploader() },
        };
    }

    /// <summary>A tester's change of season starts the game anew. The director has outlived that, and boots only once.</summary>
    sealed class Restart : Component
    {
        protected override void OnCreated() => Attempt(
            ScreenRoots.Open,
            static () => RunAdManagerAsync().Forget(),
            static () => PageManager.ChangeImmediate(TitlePage));
    }
}
