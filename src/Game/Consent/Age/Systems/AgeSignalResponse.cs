namespace Cellora.Consent;

/// <summary>The range of ages that iOS names, as numbers.</summary>
sealed record AgeSignalResponse(int lowerBound, int upperBound, AgeRangeDeclaration ageRangeDeclaration);
