using Cellora.Store;

namespace Cellora.CloudSave;

[Guarded]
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

    public override DataObjectBase? LoadFromJsonStr(string jsonStr)
    {
        var data = new UserWalletData();
        data.LoadFromJson(jsonStr);
        return data;
    }

    public override bool SaveToClient(DataObjectBase data) =>
        ((UserWalletData)data).ToJsonStr() is { } json && Wallet.LoadFromJson(json, ignoreChangedEvent: true) && Wallet.Save();

    public override Action? PrepareUndo()
    {
        var counts = Wallet.Inventory!.ToDictionary(static item => item.id, static item => item.count);
        return () =>
        {
            foreach (var item in Wallet.Inventory!)
                item.count = counts.GetValueOrDefault(item.id);
            Wallet.FireLoadingDoneEvent();
        };
    }
}
