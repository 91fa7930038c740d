namespace Cellora.Teams;

/// <summary>One more member has answered a request for lives.</summary>
readonly record struct RaiseHeartCountReceivedData(string? teamId, string? requestUserId, string? senderUserId, string? type);
