namespace Cellora.Analytics;

/// <summary>Counts the ads shown between levels.</summary>
sealed class InterstitialEvent() : ActionEventBase(AEO_Events.INTERSTITIAL, Steps(10));
