namespace Cellora.Teams;

/// <summary>The server asks who we are, and names the connection.</summary>
readonly record struct RequestInfoResponseData(string? cid);
