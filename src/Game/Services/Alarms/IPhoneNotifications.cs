namespace Cellora.Services;

/// <summary>A phone's service that shows a notification at a given time, also when the game isn't running.</summary>
interface IPhoneNotifications
{
    static IPhoneNotifications() => App.Resetting += () => Current = null;

    /// <summary>A desktop has none; tests bring their own.</summary>
    static IPhoneNotifications? Current { get; set; }

    NotificationPermission PermissionToPost { get; }

    /// <summary>Notifications get a badge and a sound, in a channel that has this text for id, name and description.</summary>
    void Initialize(string channel);

    void OpenSettings(string channelId);

    /// <param name="date">Local time, as "MM/dd/yyyy HH:mm:ss".</param>
    bool Schedule(int index, string date, AlarmNotice notice);

    bool Cancel(int index);
}
