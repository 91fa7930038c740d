using System.Runtime.CompilerServices;

namespace Cellora;

/// <summary>
/// Tells of pages and scenes that come and go, whichever director moves them. Each event follows the screen's own hook.
/// </summary>
static class GameSceneEvent
{
    static GameSceneEvent() => App.Resetting += () => OnWillEnter = OnDidEnter = OnWillLeave = OnDidLeave = null;

    public static event Action? OnWillEnter;

    public static event Action? OnDidEnter;

    public static event Action? OnWillLeave;

    public static event Action? OnDidLeave;

    public static void PublishOnWillEnter() => Publish(OnWillEnter);

    public static void PublishOnDidEnter() => Publish(OnDidEnter);

    public static void PublishOnWillLeave() => Publish(OnWillLeave);

    public static void PublishOnDidLeave() => Publish(OnDidLeave);

    static void Publish(Action? listeners, [CallerMemberName] string caller = "")
    {
        Debugger.Verbose($"GameSceneEvent.{caller} START");
        listeners.Raise();
    }
}
