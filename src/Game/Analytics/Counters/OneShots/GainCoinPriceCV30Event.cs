/*
 * Follows the GAIN_COIN_PRICE counter; without a config the boundary is 500 hundredths.
 */
namespace Cellora.Analytics;

[SendInterface(typeof(ActionEventBase))]
sealed class GainCoinPriceCV30Event() : ActionEventCV30Base(AEO_CV30_Events.GAIN_COIN_PRICE, AEO_Events.GAIN_COIN_PRICE);
