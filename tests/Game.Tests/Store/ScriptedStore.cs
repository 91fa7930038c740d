using Cellora.Store;

namespace Cellora.Game.Tests;

/// <summary>
/// A store that takes money, and answers what the test wants when the test wants it. It outlives a restart of the game.
/// </summary>
sealed class ScriptedStore : IStoreService
{
    int sold;

    public ScriptedStore()
    {
        OnConnect = () => Listener.OnInitialized();
        OnPurchase = product => Deliver(Pay(product.Id));
    }

    public IStoreListener Listener { get; private set; } = null!;

    /// <summary>Paid and not confirmed.</summary>
    public List<StoreProduct> Open { get; } = [];

    /// <summary>What a restore delivers.</summary>
    public List<StoreProduct> Lasting { get; } = [];

    public Action OnConnect { get; set; }

    /// <summary>At first every purchase is paid and delivered at once.</summary>
    public Action<StoreProduct> OnPurchase { get; set; }

    public Action? BeforeConfirming { get; set; }
    public Func<StoreProduct, StoreProduct> Pricing { get; set; } = product => product with
    {
        IsoCurrencyCode = "EUR",
        LocalizedPrice = 2,
        LocalizedPriceString = "2,00 €",
    };

    public bool RestoreSucceeds { get; set; } = true;
    public bool AwaitsPayment { get; set; }
    public SubscriptionInfo? Subscription { get; set; }

    public bool IsPractice => false;

    public IReadOnlyList<StoreProduct> Products { get; set; } = [];

    /// <summary>The player pays; the game hears nothing yet.</summary>
    public StoreProduct Pay(string id, string? googleOrderId = null)
    {
        var product = Products.First(product => product.Id == id);
        var transaction = product with { TransactionId = $"t{++sold}", GoogleOrderId = googleOrderId };
        Open.Add(transaction);
        if (transaction.Type != ProductType.Consumable)
            Lasting.Add(transaction);
        return transaction;
    }

    public void Deliver(StoreProduct transaction)
    {
        if (Listener.ProcessPurchase(transaction) == PurchaseProcessingResult.Complete)
            ConfirmPendingPurchase(transaction);
    }

    /// <summary>All purchases from now on fail for that reason.</summary>
    public void Refuse(Reason reason) => OnPurchase = product => Listener.OnPurchaseFailed(product, reason.ToString());

    public void Initialize(IStoreListener listener, string storeName, IReadOnlyList<StoreProduct> products)
    {
        (Listener, Products) = (listener, [.. products.Select(Pricing)]);
        OnConnect();
        Open.ToList().ForEach(Deliver);
    }

    public void InitiatePurchase(StoreProduct product) => OnPurchase(product);

    public void ConfirmPendingPurchase(StoreProduct transaction)
    {
        BeforeConfirming?.Invoke();
        Open.RemoveAll(open => open.TransactionId == transaction.TransactionId);
    }

    public void RestoreTransactions(Action<bool, string>? finished)
    {
        if (RestoreSucceeds)
            Lasting.ForEach(Deliver);
        finished?.Invoke(RestoreSucceeds, "");
    }

    public bool IsDeferred(StoreProduct transaction) => AwaitsPayment;

    public SubscriptionInfo GetSubscriptionInfo(StoreProduct product, string? introductoryPrice) =>
        Subscription ?? throw new NotSupportedException("No subscription is scripted.");
}
