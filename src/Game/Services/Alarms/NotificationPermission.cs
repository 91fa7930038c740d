/*
 * Lists the states of the permission to post; AndroidNotificationHandler counts only Allowed as
 * enabled.
 */
namespace Cellora.Services;

enum NotificationPermission
{
    NotRequested,
    Allowed,
    Denied,
    DeniedDontAskAgain,
    RequestPending,
    NotificationsBlockedForApp,
}
