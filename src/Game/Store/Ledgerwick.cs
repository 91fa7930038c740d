namespace Cellora.Store;

/// <summary>The game's one way to the store. What it answers never is a fault: failures come as a <see cref="Reason"/>.</summary>
[Guarded(GuardFamily.Platform)]
static class Ledgerwick
{
    static Ledgerwick() =>
        App.Resetting += () => (OnFinishInitialize, OnGranting, OnPlayGrantedRewardReceived) = (null, null, null);

    /// <summary>An attempt to connect has ended, well or not.</summary>
    public static event Action? OnFinishInitialize;

    /// <summary>
    /// A transaction's goods are about to be saved, whether a screen waits for them or not. Preferences that a listener sets now
    /// reach the disk in the same write.
    /// </summary>
    public static event Action<ShopItem>? OnGranting;

    /// <summary>The store has made the player a present of this item, and it is in the wallet.</summary>
    public static event Action<ShopItem>? OnPlayGrantedRewardReceived;

    /// <summary>No money is taken, so no screen may show a currency sign or a struck-out price.</summary>
    public static bool IsPractice => IAPHelper.Instance.Service.IsPractice;

    public static bool IsInitialized => IapValidator.IsInitialized();

    public static InitStateType InitState => IAPHelper.Instance.InitState;

    public static bool IsPurchasing => IAPHelper.Instance.IsPurchasing;

    /// <summary>The player has paid for something.</summary>
    public static bool IsRich => IAPHelper.IsRich;

    public static bool IsRichOver24Hours => IAPHelper.IsRichOver24Hours;

    public static Task<InitializationOutput> Initialize() => IAPHelper.Instance.Initialize();

    /// <summary>After a good answer the goods are in the wallet and saved: the caller must not grant them again.</summary>
    /// <param name="where">The source under which the wallet reports the gain.</param>
    public static Task<PurchaseOutput> Purchase(string productId, string where = WalletSource.Iap) =>
        IAPHelper.Instance.Purchase(productId, where);

    public static Task<RestoreOutput> Restore() => IAPHelper.Instance.Restore();

    public static bool UpdateServerPrices() => IAPHelper.Instance.UpdateServerPrices();

    public static void DisableCashPurchase() => IAPHelper.DisableCashPurchase();

    public static void DisableShopItemByPriceID(string priceId) => IAPHelper.DisableShopItemByPriceID(priceId);

    public static void Refund(string priceId) => IAPHelper.Refund(priceId);

    /// <summary>This build is sold somewhere, and can be rated there.</summary>
    public static bool HasStorePage => StorePages.HasPage;

    /// <param name="storeParam">Another application's id; none for this game.</param>
    public static void OpenStore(string? storeParam, bool reviewPage) => StorePages.OpenStore(storeParam, reviewPage);

    public static void SearchStore(string? keyword) => StorePages.SearchStore(keyword);

    public static SubscriptionInfo? GetSubscriptionInfoById(string id) => IAPHelper.Instance.GetSubscriptionInfoById(id);

    public static List<SubscriptionInfo> GetSubscriptionInfoList() => IAPHelper.Instance.GetSubscriptionInfoList();

    /// <summary>The listener grants the consumables that arrive unasked, in the store module's place.</summary>
    public static void SetOnProcessPurchasePendingConsumables(Action<StoreProduct>? listener) =>
        IAPHelper.Instance.OnProcessPurchasePendingConsumables = listener;

    public static void SetOnProcessPurchaseFail(Action<StoreProduct?>? listener) =>
        IAPHelper.Instance.OnProcessPurchaseFail = listener is null ? null : (product, _) => listener(product);

    public static void SetOnProcessPurchaseFail(Action<StoreProduct?, Reason>? listener) =>
        IAPHelper.Instance.OnProcessPurchaseFail = listener;

    public static void FireFinishInitialize() => OnFinishInitialize.Raise();

    public static void FireGranting(ShopItem item) => OnGranting.Raise(item);

    public static void FirePlayGrantedReward(ShopItem item) => OnPlayGrantedRewardReceived.Raise(item);
}
