namespace Cellora;

/// <summary>Names the pages and popups that come and go, for the tools that offer their hot keys and cheat buttons.</summary>
static class HandlerEvent
{
    static HandlerEvent() => App.Resetting += () => (Entered, Leaving) = (null, null);

    public static event Action<IHandler>? Entered;

    public static event Action<IHandler>? Leaving;

    public static void PublishEntered(IHandler handler) => Entered.Raise(handler);

    public static void PublishLeaving(IHandler handler) => Leaving.Raise(handler);
}
