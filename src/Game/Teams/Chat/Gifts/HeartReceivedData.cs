namespace Cellora.Teams;

/// <summary>A life has just come, from the member of that name.</summary>
readonly record struct HeartReceivedData(string? userName);
