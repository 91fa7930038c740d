namespace Cellora.Analytics;

sealed class InterstitialCV30Event() : ActionEventCV30Base(AEO_CV30_Events.INTERSTITIAL, AEO_Events.INTERSTITIAL);
