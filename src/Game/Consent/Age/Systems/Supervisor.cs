namespace Cellora.Consent;

/// <summary>A store's answer about a supervised player. The date is that of the parent's latest approval.</summary>
sealed record Supervisor(int AgeLower, int AgeUpper, UserStatus UserStatus, string? Id, string? Date);
