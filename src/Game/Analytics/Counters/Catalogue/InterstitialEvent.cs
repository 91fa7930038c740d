namespace Cellora.Analytics;

/// <summary>Counts the ads shown between levels.</summary>
[SendInterface(typeof(ActionEventBase))]
sealed class InterstitialEvent() : ActionEventBase(AEO_Events.INTERSTITIAL, Steps(10));
