namespace Cellora.Teams;

/// <summary>A life that a team mate has given to the player.</summary>
record struct Heart(string? Id, string? SenderUserId, string? SenderName);
