namespace Cellora.Teams;

/// <summary>Asks the team for lives.</summary>
readonly record struct RequestHeartData(
    string? teamId, string? type, string? requestUserId, string? requestUserName, string? message);
