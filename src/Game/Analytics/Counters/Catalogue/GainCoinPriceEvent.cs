namespace Cellora.Analytics;

/// <summary>The wallet adds the worth of the coins that the player gets.</summary>
[SendInterface(typeof(ActionEventBase))]
sealed class GainCoinPriceEvent() : CoinPriceEvent(AEO_Events.GAIN_COIN_PRICE, 500);
