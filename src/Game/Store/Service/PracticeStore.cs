/*
 * Plays a shop with a dialog and two receipt lists kept in the preferences. A sale is written to
 * the open list, and to the lasting one unless it is consumable, before the listener hears of it.
 * The answer Complete closes it at once, while Pending leaves it open until
 * ConfirmPendingPurchase. Initialize must come first, as it sets the listener and the products
 * that later calls use.
 */
namespace Cellora.Store;

/// <summary>
/// The store of a desktop. It takes no money and says so; in all else it behaves like a real one, so the game's side of
/// a purchase is the same everywhere.
/// </summary>
sealed class PracticeStore : IStoreService
{
    public const string PriceText = "Free (practice)";
    const string Question = "Practice purchase. No money is taken.";

    readonly PracticeReceipts open = new("practice_store_open");
    readonly PracticeReceipts lasting = new("practice_store_lasting");

    IStoreListener? listener;

    public bool IsPractice => true;

    public IReadOnlyList<StoreProduct> Products { get; private set; } = [];

    public void Initialize(IStoreListener listener, string storeName, IReadOnlyList<StoreProduct> products)
    {
        this.listener = listener;
        Products = [.. products.Select(static product => product with { LocalizedPriceString = PriceText })];
        listener.OnInitialized();
        // The list is a copy read beforehand, so a delivery that confirms its transaction can
        // rewrite the preference during the loop.
        open.Of(Products).ForEach(Deliver);
    }

    public void InitiatePurchase(StoreProduct product)
    {
        // Consumables never enter the lasting list, so they can be bought again.
        if (Owns(product))
            listener?.OnPurchaseFailed(product, nameof(Reason.DuplicateTransaction));
        else
            Sell(product).Forget();
    }

    public void ConfirmPendingPurchase(StoreProduct transaction)
    {
        open.Remove(transaction);
        Preferences.Save();
    }

    public void RestoreTransactions(Action<bool, string>? finished)
    {
        // Confirming a restored purchase touches the open list only, so it can be restored again.
        lasting.Of(Products).ForEach(Deliver);
        finished?.Invoke(true, "");
    }

    /// <summary>Nothing is paid, so nothing runs out.</summary>
    public SubscriptionInfo GetSubscriptionInfo(StoreProduct product, string? introductoryPrice) =>
        product.Type == ProductType.Subscription && Owns(product)
            ? new(product.StoreSpecificId, false, TimeSpan.MaxValue, introductoryPrice)
            : throw new InvalidOperationException($"The player has no subscription '{product.Id}'.");

    async Task Sell(StoreProduct product)
    {
        if (await Alerts.Show(product.Title, $"{product.Description}\n{Question}".Trim(), "Take it", "Cancel") != 0)
        {
            listener?.OnPurchaseFailed(product, nameof(Reason.UserCancelled));
            return;
        }
        // The id must hold no space, because a receipt line is split at its first one.
        var transaction = product with { TransactionId = $"practice-{Guid.NewGuid():N}" };
        open.Add(transaction);
        if (product.Type != ProductType.Consumable)
            lasting.Add(transaction);
        // Saved before delivery: if the game ends in between, the next Initialize delivers the
        // transaction again.
        Preferences.Save();
        Deliver(transaction);
    }

    bool Owns(StoreProduct product) => lasting.Of([product]).Count > 0;

    void Deliver(StoreProduct transaction)
    {
        // Without a listener the comparison is false, and the transaction stays open.
        if (listener?.ProcessPurchase(transaction) == PurchaseProcessingResult.Complete)
            ConfirmPendingPurchase(transaction);
    }
}
