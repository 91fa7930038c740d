/*
 * Follows the CONTINUE counter; without a config the boundary is 1.
 */
namespace Cellora.Analytics;

[SendInterface(typeof(ActionEventBase))]
sealed class ContinueCV30Event() : ActionEventCV30Base(AEO_CV30_Events.CONTINUE, AEO_Events.CONTINUE);
