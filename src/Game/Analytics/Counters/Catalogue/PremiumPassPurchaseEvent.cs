/*
 * Sends one event under the bare key per rise, even when the value rises by several at once.
 */
namespace Cellora.Analytics;

[SendInterface(typeof(ActionEventBase))]
sealed class PremiumPassPurchaseEvent() : ActionEventBase(AEO_Events.PREMIUMPASS_PURCHASE)
{
    public override string Description => "- AEO_Events.PREMIUMPASS_PURCHASE: purchase of the premium pass";

    public override CallResponsibility Responsibility => CallResponsibility.STUDIO;
}
