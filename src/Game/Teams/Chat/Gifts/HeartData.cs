namespace Cellora.Teams;

/// <summary>A life for the player, and who gave it.</summary>
readonly record struct HeartData(string? _id, string? userId, string? senderName);
