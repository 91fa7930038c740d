namespace Cellora.Teams;

/// <summary>Asks for the lines that the server has kept.</summary>
readonly record struct ChatLogRequestData(string? teamId, string? userId);
