/*
 * Follows the VIDEO counter; without a config the boundary is 1.
 */
namespace Cellora.Analytics;

[SendInterface(typeof(ActionEventBase))]
sealed class VideoCV30Event() : ActionEventCV30Base(AEO_CV30_Events.VIDEO, AEO_Events.VIDEO);
