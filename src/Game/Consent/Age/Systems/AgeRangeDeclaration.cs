namespace Cellora.Consent;

/// <summary>How iOS came to know the player's age.</summary>
enum AgeRangeDeclaration
{
    SelfDeclared,
    PaymentChecked,
    GovernmentIDChecked,
    CheckedByOtherMethod,
    GuardianDeclared,
    GuardianPaymentChecked,
    GuardianGovernmentIDChecked,
    GuardianCheckedByOtherMethod,
    Unknown,
}
