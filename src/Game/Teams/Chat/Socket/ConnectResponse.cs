namespace Cellora.Teams;

/// <summary>The server's welcome, with the id of the session.</summary>
readonly record struct ConnectResponse(string? sid);
