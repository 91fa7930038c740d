/*
 * Follows the INTERSTITIAL counter; without a config the boundary is 1.
 */
namespace Cellora.Analytics;

[SendInterface(typeof(ActionEventBase))]
sealed class InterstitialCV30Event() : ActionEventCV30Base(AEO_CV30_Events.INTERSTITIAL, AEO_Events.INTERSTITIAL);
