namespace Cellora.Teams;

/// <summary>Asks to hear no more of a team's room.</summary>
readonly record struct LeaveTeamChatRequestData(string? teamId, string? userId, string? userName);
