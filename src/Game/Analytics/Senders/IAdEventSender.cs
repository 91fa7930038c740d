namespace Cellora.Analytics;

interface IAdEventSender
{
    /// <summary>The parameters have the shape of an <see cref="AdEventSchema"/>.</summary>
    void SendAdEventRequest(EventParameters adEventParam);
}
