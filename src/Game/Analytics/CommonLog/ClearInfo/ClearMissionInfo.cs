namespace Cellora.Analytics;

/// <summary>A goal of a level, and how much of it is there at some moment.</summary>
sealed record ClearMissionInfo(string? Name = null, int Count = 0);
