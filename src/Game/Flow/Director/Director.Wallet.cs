using Cellora.Quests;
using Cellora.Store;

namespace Cellora.Flow;

// What follows from a change in the wallet.
partial class Director
{
    /// <summary>Brings back what was bought to last. Without a network nothing happens, and nobody is called.</summary>
    public static async Task Restore(Action? onDone = null)
    {
        if (!Device.IsOnline)
            return;
        Scene.Lock("Loading...");
        RestoreOutput restored;
        try
        {
            restored = await Ledgerwick.Restore();
        }
        finally
        {
            Scene.Unlock();
        }
        Debugger.Log($"CommonFunc.Restore::ok: {restored.Ok}, reason: {restored.Reason}");
        if (restored.Ok && IsAdFree)
            RemoveBanner();
        onDone?.Invoke();
    }

    /// <param name="count">Negative for a use or a refund.</param>
    static void OnChangedItem(InventoryItem item, int count)
    {
        if (Ledgerwick.IsRich)
        {
            QuestReporter.ReportCommonQuest(true, "purchase", false);
            RemoveBanner();
        }
        if (GetOfferedPack(item.name) is { } pack && count > 0)
            ProcessOfferPack(pack, count);
    }
}
