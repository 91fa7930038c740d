namespace Cellora.Consent;

/// <summary>Why iOS names no range of ages.</summary>
enum InvalidResult
{
    DeclinedSharing,
    Unknown,
}
