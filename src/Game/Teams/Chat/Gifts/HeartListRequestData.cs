namespace Cellora.Teams;

/// <summary>Asks for the lives that came while the player was away.</summary>
readonly record struct HeartListRequestData(string? userId);
