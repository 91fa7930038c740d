namespace Cellora.Consent;

/// <summary>Analytics gets these names in small letters.</summary>
enum TrackingStatus
{
    NOT_DETERMINED,
    RESTRICTED,
    DENIED,
    AUTHORIZED,
}
