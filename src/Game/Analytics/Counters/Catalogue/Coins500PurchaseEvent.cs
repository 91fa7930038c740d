/*
 * Sends its bare key at each rise of the stored value, since it has no thresholds.
 */
namespace Cellora.Analytics;

[SendInterface(typeof(ActionEventBase))]
sealed class Coins500PurchaseEvent() : ActionEventBase(AEO_Events.COINS_500_PURCHASE)
{
    public override string Description => "- AEO_Events.COINS_500_PURCHASE: purchase of 500 coins";

    public override CallResponsibility Responsibility => CallResponsibility.STUDIO;
}
