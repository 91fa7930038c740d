namespace Cellora.Teams;

/// <summary>Gives a life to a member who has asked. The server finds the line, so its id stays empty.</summary>
readonly record struct HeartSendData(
    string? teamId, string? requestUserId, string? senderUserId, string? senderUserName, string? chatId);
