namespace Cellora.Teams;

/// <summary>A line to post. Type and subtype are the codes of <see cref="R7NChatConstants"/>.</summary>
readonly record struct ChatRequestData(
    string? teamId, string? type, string? subType, string? userId, string? userName, string? message);
