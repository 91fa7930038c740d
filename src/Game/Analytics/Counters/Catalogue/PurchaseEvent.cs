namespace Cellora.Analytics;

/// <summary>The store adds what the player pays.</summary>
[SendInterface(typeof(ActionEventBase))]
sealed class PurchaseEvent() : PriceEvent(AEO_Events.PURCHASE, 99);
