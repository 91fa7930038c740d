using Cellora.Services;

namespace Cellora.Flow;

partial class Director
{
    BootGauge? Gauge { get; init; }

    /// <summary>The scene "play". Pages and popups join it when they are first shown.</summary>
    public static SceneObject Layout()
    {
        var screen = new LoadingScreen();
        return new()
        {
            screen,
            new SceneObject(nameof(Director)) { new Director { Gauge = new(screen) }, new OrientationObserver(), new LogFileUploader() },
        };
    }
}
