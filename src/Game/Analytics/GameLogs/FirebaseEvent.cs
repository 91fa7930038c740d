namespace Cellora.Analytics;

/// <summary>Hands the name of an event to whoever wants it.</summary>
static class FirebaseEvent
{
    static FirebaseEvent() => App.Resetting += () => OnLogEvent = null;

    public static event Action<string>? OnLogEvent;

    public static void FireOnLogEvent(string eventName) => OnLogEvent.Raise(eventName);
}
