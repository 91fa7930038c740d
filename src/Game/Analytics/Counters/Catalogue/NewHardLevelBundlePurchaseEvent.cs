/*
 * Sends its bare key whenever the stored number grows, with no time limit, because it keeps the
 * type LT.
 */
namespace Cellora.Analytics;

[SendInterface(typeof(ActionEventBase))]
sealed class NewHardLevelBundlePurchaseEvent() : ActionEventBase(AEO_Events.NEW_HARD_LEVEL_BUNDLE_PURCHASE)
{
    public override string Description => "- AEO_Events.NEW_HARD_LEVEL_BUNDLE_PURCHASE : purchase of the new hard level bundle";

    public override CallResponsibility Responsibility => CallResponsibility.STUDIO;
}
