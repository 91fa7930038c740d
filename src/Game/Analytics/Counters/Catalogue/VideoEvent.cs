namespace Cellora.Analytics;

/// <summary>Counts the rewarded videos that were watched.</summary>
[SendInterface(typeof(ActionEventBase))]
sealed class VideoEvent() : ActionEventBase(AEO_Events.VIDEO, Steps(10));
