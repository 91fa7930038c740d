using Cellora.CloudSave;
using Cellora.Quests;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Flow;

// What follows from a change in the wallet.
partial class Director
{
    /// <summary>Brings back what was bought to last. Without a network nothing happens, and nobody is called.</summary>
    /// <returns>Whether the store has done it.</returns>
    public static async Task<bool> Restore(Action? onDone = null)
    {
        if (!Device.IsOnline)
            return false;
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
        return restored.Ok;
    }

    /// <param name="count">Negative for a use or a refund.</param>
    static void OnChangedItem(InventoryItem item, int count)
    {
        if (Ledgerwick.IsRich)
        {
            QuestReporter.ReportCommonQuest(true, QuestMethod.Purchase, false);
            BannerDestroy();
        }
        BannerAnchor.BannerActive = !Ledgerwick.IsRich;

        var packs = PacksNamed(item.name);
        if (packs.Length > 0 && count > 0)
            ProcessOfferPack(DataContainer.Data.packages[packs[0]], count);
        if (IsBulkGaining)
            bulkGainedPackIdx.UnionWith(packs);
        else
            UploadWallet(packs);
    }

    /// <summary>A device that is short of memory leaves it to the next start.</summary>
    static void UploadWallet(IEnumerable<int> packs)
    {
        var levels = packs.Select(static index => new UploadClientDataParam(SnapshotKeys.Package, index));
        if (!QualitySettingHandler.IsLowEffect)
            ImprintaHelper.UploadClientDatas([new(SnapshotKeys.Wallet), new(SnapshotKeys.UserGame), .. levels]);
    }

    /// <summary>The package's place in the catalogue, if there is one of that name.</summary>
    static int[] PacksNamed(string name) =>
        Array.FindIndex(DataContainer.Data.packages, package => package.name == name) is >= 0 and var index ? [index] : [];
}
