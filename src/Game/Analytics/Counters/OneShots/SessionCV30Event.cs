/*
 * Follows the SESSION counter; without a config the boundary is 1.
 */
namespace Cellora.Analytics;

[SendInterface(typeof(ActionEventBase))]
sealed class SessionCV30Event() : ActionEventCV30Base(AEO_CV30_Events.SESSION, AEO_Events.SESSION);
