/*
 * Receives the support service's events by name and acts on the unread count alone, which it
 * raises as text for HelpShiftManager to keep. A failed login is only logged.
 */
using System.Globalization;

namespace Cellora.Services;

/// <summary>Takes what the support service tells of itself.</summary>
[Guarded(GuardFamily.Platform)]
sealed class HSEventsListener
{
    /// <summary>
    /// A static event would otherwise keep the handlers of earlier managers alive after a reset.
    /// </summary>
    static HSEventsListener() => App.Resetting += () => OnUnreadMessageCountReceived = null;

    public static event Action<string>? OnUnreadMessageCountReceived;

    public void HandleHelpshiftEvent(string eventName, Dictionary<string, object> eventData)
    {
        if (eventName != "receivedUnreadMessageCount")
            return;

        var count = Convert.ToString(eventData["count"], CultureInfo.InvariantCulture) ?? "";
        // Raised before "fromCache" is read, so a missing entry there cannot hold the count back.
        OnUnreadMessageCountReceived.Raise(count);
        R7NLogger.Log($"Unread count: {count}");
        R7NLogger.Log($"Is Unread count from cache: {eventData["fromCache"]}");
    }

    public void AuthenticationFailedForUser(string reason) =>
        R7NLogger.Log($"Helpshift - Authentication Failed for reason {reason}");
}
