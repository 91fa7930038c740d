using Cellora.Services;
using Cellora.Store;

namespace Cellora.Flow;

// Puts received gifts into the wallet, one in each frame.
partial class Director
{
    /// <summary>The packages that the running gain has unlocked, by their place in the catalogue.</summary>
    static readonly SortedSet<int> bulkGainedPackIdx = [];

    public static event Action? OnBulkGainCompleted;

    /// <summary>Many gifts are going into the wallet; the cloud hears of them once, at the end.</summary>
    public static bool IsBulkGaining { get; set; }

    /// <summary>Goes on where an earlier run was stopped.</summary>
    /// <returns>False while some of its gifts are still not in the wallet.</returns>
    public static async Task<bool> ResumePendingGain()
    {
        if (PendingItems.Get(PendingItems.GainKey) is not { } items)
            return true;
        var index = Preferences.GetInt(PendingItems.GainIndexKey);
        Debugger.Log($"Director.ResumePendingGain : resume from {index}/{items.Length}");
        return await GainReceivedItems(items, index);
    }

    /// <returns>False when some are left for the next run.</returns>
    public static async Task<bool> GainReceivedItems(ItemInfo[] items, int startIndex)
    {
        if (startIndex >= items.Length)
        {
            ForgetPendingGain();
            return true;
        }

        var begun = Clock.UnscaledTime;
        PendingItems.Set(PendingItems.GainKey, items);
        Saved.Set(PendingItems.GainIndexKey, startIndex);
        if (!Wallet.IsValid())
            return false;
        bulkGainedPackIdx.Clear();
        bulkGainedPackIdx.UnionWith(items[..startIndex].SelectMany(static item => PacksNamed(item.itemId)));
        await GainOneByOne(items, startIndex);
        ForgetPendingGain();

        UploadWallet(bulkGainedPackIdx);
        OnBulkGainCompleted.Raise();
        Debugger.Log(FormattableString.Invariant($"Director.GainReceivedItems : {startIndex}~{items.Length} items, ")
            + FormattableString.Invariant($"{bulkGainedPackIdx.Count} packages, {Clock.UnscaledTime - begun}s"));
        return true;
    }

    /// <summary>Wallet and index change in the same frame, so whoever saves the preferences next saves both.</summary>
    [NonTryCatchable]
    static async Task GainOneByOne(ItemInfo[] items, int startIndex)
    {
        IsBulkGaining = true;
        try
        {
            for (var index = startIndex; index < items.Length; index++)
            {
                items[index].Gain();
                Wallet.Save(ignorePrefsSave: true);
                Preferences.Set(PendingItems.GainIndexKey, index + 1);
                await Frames.Next();
            }
        }
        finally
        {
            IsBulkGaining = false;
        }
    }

    /// <summary>For good, or a list that comes back after a power cut would pay on top of the wallet that the cloud has.</summary>
    static void ForgetPendingGain()
    {
        Preferences.Delete(PendingItems.GainKey);
        Preferences.Delete(PendingItems.GainIndexKey);
        Preferences.SaveForGood();
    }
}
