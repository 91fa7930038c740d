namespace Cellora.Analytics;

sealed class VideoCV30Event() : ActionEventCV30Base(AEO_CV30_Events.VIDEO, AEO_Events.VIDEO);
