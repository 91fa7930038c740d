namespace Cellora.Teams;

/// <summary>Whether the player gets the gift of that line.</summary>
readonly record struct ReceiveGiftRequestResponseData(bool success, string? chatId, string? message);
