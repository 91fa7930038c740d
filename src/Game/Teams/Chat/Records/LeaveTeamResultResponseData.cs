namespace Cellora.Teams;

/// <summary>Whether the player has left the room.</summary>
readonly record struct LeaveTeamResultResponseData(bool result);
