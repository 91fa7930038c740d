namespace Cellora.Teams;

/// <summary>Asks to remove a line for everybody.</summary>
readonly record struct DeleteChatRequestData(string? teamId, string? chatId);
