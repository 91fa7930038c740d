namespace Cellora.Consent;

/// <summary>A parent's answer to a change of the game, as iOS sends it.</summary>
sealed record SignificantChangeResponseDTO(string? status, string? error);
