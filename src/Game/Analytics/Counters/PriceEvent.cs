/*
 * Adds each price to a stored total and passes that total on to SetValue.
 */
namespace Cellora.Analytics;

/// <summary>Counts money. Its value and its thresholds are in hundredths.</summary>
[Guarded(GuardFamily.Platform)]
abstract class PriceEvent(string key, params int[] allowedPostfixes) : ActionEventBase(key, allowedPostfixes)
{
    public override bool UseFitToAllowedPostfix => true;

    public float TotalPrice
    {
        get => Preferences.GetFloat(Key + "_TotalPrice");
        private set => Saved.Set(Key + "_TotalPrice", value);
    }

    public virtual void AddPrice(float price)
    {
        TotalPrice += price;
        // The cast cuts off: 1.239 gives 123, and the rest stays in TotalPrice for the next price.
        SetValue((int)(TotalPrice * 100));
    }
}
