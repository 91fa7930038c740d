namespace Cellora.Services;

/// <summary>The system's settings for the game's notifications.</summary>
interface INotificationHandler
{
    bool IsSupportedPlatform { get; }

    R7NResult OpenNotificationSettings(string channelId);

    R7NResult<bool> GetNotificationSettingsEnabled();
}
