/*
 * Follows the PURCHASE counter; without a config the boundary is 99 hundredths.
 */
namespace Cellora.Analytics;

[SendInterface(typeof(ActionEventBase))]
sealed class PurchaseCV30Event() : ActionEventCV30Base(AEO_CV30_Events.PURCHASE, AEO_Events.PURCHASE);
