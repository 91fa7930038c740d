namespace Cellora.Teams;

/// <summary>Whether the gift was posted.</summary>
readonly record struct SendGiftRequestResponseData(bool success, string? message);
