namespace Cellora.Teams;

/// <summary>A line was removed.</summary>
readonly record struct DeleteChatResponseData(string? chatId);
