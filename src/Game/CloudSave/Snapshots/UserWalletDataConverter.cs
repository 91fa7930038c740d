/*
 * Carries the wallet to and from its snapshot by way of its JSON text, so a copy from the device
 * and one from the server are read by the same method. Recover merges a lost wallet with the
 * present one. Recover and PrepareUndo use the inventory without a null check, so it must be
 * loaded by then.
 */
using Cellora.Store;

namespace Cellora.CloudSave;

[Guarded]
[SendInterface(typeof(DataConverterBase))]
sealed class UserWalletDataConverter : DataConverterBase
{
    public override string Key => SnapshotKeys.Wallet;

    public override bool IsReadyToSync => Wallet.IsValid();

    public override bool AwaitsServerCopy
    {
        get => UnreadableWallets.AwaitsCloudCopy;
        set => UnreadableWallets.AwaitsCloudCopy = value;
    }

    public override DataObjectBase? LoadFromClient(int index) => Wallet.ToJson() is { } json ? LoadFromJsonStr(json) : null;

    public override DataObjectBase Recover(DataObjectBase lost)
    {
        var wallet = (UserWalletData)lost;
        // Changes the lost copy itself. Goods in it that the inventory doesn't list keep their
        // counts.
        foreach (var item in Wallet.Inventory!)
            wallet.SetCount(item.id, Sum(item, wallet.CountOf(item.id)));
        return wallet;
    }

    public override DataObjectBase? LoadFromJsonStr(string jsonStr)
    {
        var data = new UserWalletData();
        data.LoadFromJson(jsonStr);
        return data;
    }

    /// <summary>
    /// Stops at the first step that fails, and the false then undoes the whole copy.
    /// </summary>
    public override bool SaveToClient(DataObjectBase data) =>
        ((UserWalletData)data).ToJsonStr() is { } json && Wallet.LoadFromJson(json, ignoreChangedEvent: true) && Wallet.Save();

    public override Action? PrepareUndo()
    {
        // Takes the numbers and not the items, because the undo writes into the items' own counts.
        var counts = Wallet.Inventory!.ToDictionary(static item => item.id, static item => item.count);
        var unlisted = Wallet.Current!.Unlisted;
        return () =>
        {
            foreach (var item in Wallet.Inventory!)
                item.count = counts.GetValueOrDefault(item.id);
            Wallet.Current!.Unlisted = unlisted;
            Wallet.FireLoadingDoneEvent();
        };
    }

    /// <summary>What every new player has was not gained. A good that is no coin or hint is owned once.</summary>
    static int Sum(InventoryItem item, int lost)
    {
        if (item.IsInfinite)
            return item.count;
        // With 100 coins at the start, 130 now and 500 lost, 30 were gained and the sum is 530.
        // With 40 now, nothing was gained and it stays 500.
        var gained = item.consumable ? Math.Max(item.count - new InventoryItem(item.id).count, 0) : 0;
        var sum = Counts.Add(lost, gained);
        // The larger one counts for goods owned once: lost 0 and now 1 gives 1.
        return Counts.IsUnlimited(sum) ? sum : Math.Max(sum, item.count);
    }
}
