namespace Cellora.Teams;

/// <summary>Asks the server to post a gift for the team.</summary>
readonly record struct SendGiftRequestData(string? userId, string? teamId, string? name, string? eventId, string? subType);
