namespace Cellora.Teams;

/// <summary>Who we are. User ids are no secret, so the token proves it.</summary>
readonly record struct SendInfo(string? userId, string? accessToken);
