/*
 * Adds an interstitial's closing result to the shared load and show callbacks.
 */
namespace Cellora.Ads;

sealed class AdManagerInterstitialCallbackListener : AdListener
{
    public Action<Interstitial.Result>? OnAdClosed { get; set; }
}
