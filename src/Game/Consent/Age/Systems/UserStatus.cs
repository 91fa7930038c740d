namespace Cellora.Consent;

/// <summary>How a store describes a supervised player. It sends these names.</summary>
enum UserStatus
{
    SUPERVISED,
    SUPERVISED_APPROVAL_PENDING,
    SUPERVISED_APPROVAL_DENIED,
    CONSENT_NOT_GRANTED,
    UNKNOWN,
}
