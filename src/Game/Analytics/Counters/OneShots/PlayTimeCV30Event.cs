/*
 * Follows the PLAY_TIME counter; without a config the boundary is 10 minutes.
 */
namespace Cellora.Analytics;

[SendInterface(typeof(ActionEventBase))]
sealed class PlayTimeCV30Event() : ActionEventCV30Base(AEO_CV30_Events.PLAY_TIME, AEO_Events.PLAY_TIME);
