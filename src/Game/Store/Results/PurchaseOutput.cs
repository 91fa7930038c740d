namespace Cellora.Store;

sealed record PurchaseOutput(bool Ok, Reason Reason, string TransactionId = "", string DetailReason = "") : CoreOutput(Ok, Reason)
{
    /// <summary>A present of Google Play, for which the player has not paid.</summary>
    public bool IsPlayGrantedReward { get; init; }

    /// <summary>The goods are in the wallet, and saved. Only who turns a refusal into a success has to grant them himself.</summary>
    public bool IsGranted { get; init; }
}
