namespace Cellora.Consent;

/// <summary>The answer of iOS about the player's age, as it is sent: an error, a reason for having none, or a range.</summary>
sealed record AgeSignalResponseDTO(
    string? error, string? invalid, string? lowerBound, string? upperBound, string? ageRangeDeclaration);
