namespace Cellora.Teams;

/// <summary>Claims the gift of a line.</summary>
readonly record struct ReceiveGiftRequestData(string? userId, string? chatId, string? giftId);
