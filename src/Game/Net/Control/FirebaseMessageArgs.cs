namespace Cellora.Net;

/// <summary>A push message: a notification, data, or both. What it lacks is empty.</summary>
sealed class FirebaseMessageArgs
{
    public string NotificationTitle { get; init; } = "";

    public string NotificationBody { get; init; } = "";

    public Dictionary<string, string> Data { get; init; } = [];
}
