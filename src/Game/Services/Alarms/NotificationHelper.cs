/*
 * Keeps one handler, chosen at the first question, and a flag that Init raises once the service
 * has started. Alarm calls Init when it first reads its entries, and the settings methods look at
 * the flag before they ask the handler. A reset of the app drops both.
 */
namespace Cellora.Services;

/// <summary>
/// Starts the system's notification service once, and leads to its settings. Before that, every question fails.
/// </summary>
static class NotificationHelper
{
    static INotificationHandler? handler;
    static bool initialized;

    static NotificationHelper() => App.Resetting += () => (handler, initialized) = (null, false);

    public static bool IsSupportedPlatform => Handler.IsSupportedPlatform;

    static INotificationHandler Handler => handler ??= NotificationHandlerFactory.Create();

    [Guarded]
    public static bool Init()
    {
        // Without a phone service this answers false and the flag stays down, so the settings
        // methods fail there too.
        if (initialized || !IsSupportedPlatform)
            return initialized;

        // The handler supports the platform only if Current was set when it was chosen, hence the
        // "!".
        IPhoneNotifications.Current!.Initialize(PlatformContext.AppDisplayName);
        // Raised last: if Initialize throws, the flag stays down and a later call tries again.
        return initialized = true;
    }

    public static R7NResult OpenNotificationSettings(string channelId) =>
        initialized ? Handler.OpenNotificationSettings(channelId) : R7NResult.Failure;

    public static R7NResult<bool> GetNotificationSettingsEnabled() =>
        initialized ? Handler.GetNotificationSettingsEnabled() : new(R7NResult.Failure);
}
