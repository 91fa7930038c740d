namespace Cellora;

/// <summary>A checkpoint: the milliseconds since the start, and since the one before.</summary>
readonly record struct TimeTrace(long totalTime, long elapsedTime, string? message);
