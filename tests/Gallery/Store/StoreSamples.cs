using Cellora.Store;

namespace Cellora.Gallery;

static class StoreSamples
{
    [Sample]
    static Backdrop PracticePurchase(SteppedGame game)
    {
        game.StartStore();
        Ledgerwick.Purchase("coin620").Forget();
        return new();
    }

    /// <summary>Catalogue, a new player's wallet and a connected store, without the rest of the platform.</summary>
    /// <param name="store">In the practice store's place.</param>
    public static void StartStore(this SteppedGame game, IStoreService? store = null)
    {
        game.StartSetups();
        Device.IsOnline = true;
        if (store is not null)
            IAPHelper.Instance.Service = store;
        new LedgerwickInstance().Initialize();
        game.StepUntil(() => Ledgerwick.IsInitialized);
    }
}
