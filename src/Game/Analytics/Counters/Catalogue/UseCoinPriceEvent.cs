namespace Cellora.Analytics;

/// <summary>The wallet adds the worth of the coins that the player spends.</summary>
[SendInterface(typeof(ActionEventBase))]
sealed class UseCoinPriceEvent() : CoinPriceEvent(AEO_Events.USE_COIN_PRICE, 250);
