/*
 * Declares a callback for each outcome of an age check, and is marked obsolete in favour of
 * CheckAgeAsync.
 */
namespace Cellora.Consent;

[Obsolete(Controllers.UseCheckAgeAsync)]
interface IAgeSignalsListener
{
    void OnVerified();

    void OnSupervised(int ageLower, int ageUpper, UserStatus androidStatus, AgeRangeDeclaration iosDeclaration);

    void OnUnknown(AgeSignalUnknownReason reason);

    void OnError(string errorMessage);
}
