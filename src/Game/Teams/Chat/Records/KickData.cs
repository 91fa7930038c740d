namespace Cellora.Teams;

/// <summary>That member was kicked.</summary>
readonly record struct KickData(string? userId);
