namespace Cellora.Server;

/// <summary>What a player tells a team about themselves.</summary>
sealed record Newcomer(string UserId, string Name, int Score1, int Score2);
