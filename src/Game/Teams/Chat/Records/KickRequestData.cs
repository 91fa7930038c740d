namespace Cellora.Teams;

/// <summary>Has the server tell a member that they were kicked.</summary>
readonly record struct KickRequestData(string? teamId, string? userId);
