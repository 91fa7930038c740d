/*
 * Says whether consent is needed; AdMobUmpConsent.Prepare loads a form for Unknown as for
 * Required.
 */
namespace Cellora.Ads;

enum ConsentStatus
{
    Unknown,
    NotRequired,
    Required,
    Obtained,
}
