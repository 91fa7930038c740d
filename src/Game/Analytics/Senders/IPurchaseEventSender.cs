namespace Cellora.Analytics;

interface IPurchaseEventSender
{
    /// <summary>The parameters have the shape of a <see cref="PurchaseEventSchema"/>.</summary>
    void SendPurchaseEventRequest(EventParameters purchaseEventParam);
}
