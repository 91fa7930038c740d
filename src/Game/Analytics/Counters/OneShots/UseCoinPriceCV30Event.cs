namespace Cellora.Analytics;

sealed class UseCoinPriceCV30Event() : ActionEventCV30Base(AEO_CV30_Events.USE_COIN_PRICE, AEO_Events.USE_COIN_PRICE);
