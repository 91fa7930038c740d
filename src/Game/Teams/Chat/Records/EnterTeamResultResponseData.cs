namespace Cellora.Teams;

/// <summary>Whether the player was let into the room.</summary>
readonly record struct EnterTeamResultResponseData(bool result);
