namespace Cellora.Teams;

/// <summary>Asks to hear a team's room.</summary>
readonly record struct EnterTeamChatRequestData(string? teamId, string? userId, string? userName);
