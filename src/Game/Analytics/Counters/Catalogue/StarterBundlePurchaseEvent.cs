/*
 * Sends its bare key when SetValue raises the number; an equal or smaller value sends nothing.
 */
namespace Cellora.Analytics;

[SendInterface(typeof(ActionEventBase))]
sealed class StarterBundlePurchaseEvent() : ActionEventBase(AEO_Events.STARTER_BUNDLE_PURCHASE)
{
    public override string Description => "- AEO_Events.STARTER_BUNDLE_PURCHASE: purchase of the starter bundle";

    public override CallResponsibility Responsibility => CallResponsibility.STUDIO;
}
