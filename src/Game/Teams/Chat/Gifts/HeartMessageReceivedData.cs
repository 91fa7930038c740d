namespace Cellora.Teams;

/// <summary>Confirms that the waiting lives were taken.</summary>
readonly record struct HeartMessageReceivedData(string? userId);
