/*
 * Gives interstitials their own resolver instance, separate from that of videos.
 */
namespace Cellora.Ads;

sealed class AdManagerInterstitialClosedCallbackSafeResolver
    : ClosedCallbackSafeResolver<AdManagerInterstitialClosedCallbackSafeResolver, Interstitial.Result>;
