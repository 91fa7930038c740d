/*
 * Puts a check of the price before the adding that PriceEvent does.
 */
namespace Cellora.Analytics;

/// <summary>Counts what coins are worth.</summary>
abstract class CoinPriceEvent(string key, params int[] allowedPostfixes) : PriceEvent(key, allowedPostfixes)
{
    public override void AddPrice(float price)
    {
        // A price of 0 would leave the counter unchanged without any sign.
        Assertion.Check(price > 0, "must price > 0f, check coin's unit price");
        base.AddPrice(price);
    }
}
