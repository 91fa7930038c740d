/*
 * Names the reasons for an unknown age signal; Unknown is the default.
 */
namespace Cellora.Consent;

enum AgeSignalUnknownReason
{
    Unknown,
    NotEligible,
    DeclinedSharing,
    Declared,
    Other,
}
