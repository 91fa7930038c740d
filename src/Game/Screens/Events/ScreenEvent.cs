using System.Runtime.CompilerServices;

namespace Cellora;

/// <summary>The four moments of one kind of screen, whichever director moves it. Each follows the screen's own hook.</summary>
/// <typeparam name="THub">The class that derives from this one: so each has listeners of its own.</typeparam>
abstract class ScreenEvent<THub> where THub : ScreenEvent<THub>
{
    static ScreenEvent() => App.Resetting += () => OnWillEnter = OnDidEnter = OnWillLeave = OnDidLeave = null;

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
        Debugger.Verbose($"{typeof(THub).Name}.{caller} START");
        listeners.Raise();
    }
}
