/*
 * Picks the phone's handler if a phone service is set at the time of the call, and otherwise the
 * one with a switch.
 */
namespace Cellora.Services;

static class NotificationHandlerFactory
{
    public static INotificationHandler Create() =>
        IPhoneNotifications.Current is { } phone ? new AndroidNotificationHandler(phone) : new DefaultNotificationHandler();
}
