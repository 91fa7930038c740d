namespace Cellora.Store;

sealed record PurchaseOutput(bool Ok, Reason Reason, string TransactionId = "", string DetailReason = "") : CoreOutput(Ok, Reason)
{
    /// <summary>A present of Google Play, for which the player has not paid.</summary>
    public bool IsPlayGrantedReward { get; init; }

    /// <summary>The goods are in the wallet, and saved. Whoever turns a refusal into a success grants them.</summary>
    public bool IsGranted { get; init; }
}
