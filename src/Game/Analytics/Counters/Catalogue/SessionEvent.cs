namespace Cellora.Analytics;

/// <summary>Holds the most sessions that one day has seen.</summary>
[SendInterface(typeof(ActionEventBase))]
sealed class SessionEvent() : ActionEventBase(AEO_Events.SESSION, Steps(10));
