namespace Cellora.Teams;

/// <summary>That member has another rank now.</summary>
readonly record struct RankData(string? userId);
