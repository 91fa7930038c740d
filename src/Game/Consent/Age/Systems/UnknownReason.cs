namespace Cellora.Consent;

/// <summary>Why a store knows no age, in its own words. The game's are in <see cref="AgeSignalUnknownReason"/>.</summary>
enum UnknownReason
{
    UNKNOWN,
    DECLARED,
    OTHER,
}
