/*
 * Follows the CLEAR_LEVEL counter; without a config the boundary is 1.
 */
namespace Cellora.Analytics;

[SendInterface(typeof(ActionEventBase))]
sealed class ClearLevelCV30Event() : ActionEventCV30Base(AEO_CV30_Events.CLEAR_LEVEL, AEO_Events.CLEAR_LEVEL);
