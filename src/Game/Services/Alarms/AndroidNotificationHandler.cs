/*
 * Answers questions about notification settings from the phone's service. An exception from the
 * service becomes a failed result with its message, so callers look at the result instead of
 * catching.
 */
namespace Cellora.Services;

sealed class AndroidNotificationHandler(IPhoneNotifications phone) : INotificationHandler
{
    public bool IsSupportedPlatform => true;

    public R7NResult OpenNotificationSettings(string channelId)
    {
        try
        {
            phone.OpenSettings(channelId);
            return R7NResult.Success;
        }
        catch (Exception exception)
        {
            return new(R7NResultType.Fail, exception.Message);
        }
    }

    public R7NResult<bool> GetNotificationSettingsEnabled()
    {
        try
        {
            var permission = phone.PermissionToPost;
            // The question succeeds whatever the permission is. Denied and NotRequested both give
            // a success with the value false, and the text tells them apart.
            return new(R7NResultType.Success, permission.ToString(), permission == NotificationPermission.Allowed);
        }
        catch (Exception exception)
        {
            return new(R7NResultType.Fail, exception.Message);
        }
    }
}
