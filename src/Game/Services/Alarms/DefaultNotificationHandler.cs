namespace Cellora.Services;

/// <summary>Where the system has no such settings, a switch stands for them, and opening them flips it.</summary>
sealed class DefaultNotificationHandler : INotificationHandler
{
    bool localNotificationEnabled = true;

    public bool IsSupportedPlatform => false;

    public R7NResult OpenNotificationSettings(string channelId)
    {
        localNotificationEnabled = !localNotificationEnabled;
        return R7NResult.Success;
    }

    public R7NResult<bool> GetNotificationSettingsEnabled() => new(localNotificationEnabled);
}
