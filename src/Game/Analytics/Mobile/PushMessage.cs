namespace Cellora.Analytics;

/// <summary>A push message as the service delivers it. It may lack the notification, or the data.</summary>
sealed record PushMessage(string? Title = null, string? Body = null, IReadOnlyDictionary<string, string>? Data = null);
