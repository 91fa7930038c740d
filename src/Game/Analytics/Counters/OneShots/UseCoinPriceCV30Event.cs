/*
 * Follows the USE_COIN_PRICE counter; without a config the boundary is 250 hundredths.
 */
namespace Cellora.Analytics;

[SendInterface(typeof(ActionEventBase))]
sealed class UseCoinPriceCV30Event() : ActionEventCV30Base(AEO_CV30_Events.USE_COIN_PRICE, AEO_Events.USE_COIN_PRICE);
