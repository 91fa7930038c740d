namespace Cellora.Teams;

/// <summary>The answer to a request to join: true lets the player in.</summary>
readonly record struct JoinPrivateTeamResultRequest(string? teamId, bool result, string? requestUserId);
