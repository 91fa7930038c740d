using System.Security.Cryptography;
using System.Text;
using Cellora.Analytics;
using Cellora.Store;

namespace Cellora.Game.Tests;

public class WalletTests : StoreTest
{
    const int Most = int.MaxValue - 1;

    [Theory]
    [InlineData(10, "gain", 5, 15, 5)]
    [InlineData(Most - 1, "gain", int.MaxValue, Most, int.MaxValue)]
    [InlineData(Most - 1, "package", 9, Most, 9)]
    [InlineData(10, "package", -1, -1, -1)]
    [InlineData(-1, "gain", 5, -1, 5)]
    [InlineData(10, "gain", -20, 10, null)]
    [InlineData(10, "use", 25, 0, -25)]
    [InlineData(0, "use", 1, 0, null)]
    [InlineData(10, "use", -5, 10, null)]
    [InlineData(int.MaxValue, "use", 5, int.MaxValue, null)]
    [InlineData(-1, "refund", 5, -1, -5)]
    [InlineData(-1, "refund", -1, StartingCoins, 1)]
    public void Counts_neither_wrap_nor_go_negative(int held, string change, int count, int after, int? told)
    {
        AllowErrors("negative count");
        this.StartStore();
        Wallet.Get(ItemIds.Coin)!.count = held;
        int? heard = null;
        Wallet.ItemChangedCallback += (_, delta) => heard = delta;
        var item = new ShopItem { rewards = [new() { itemId = ItemIds.Coin, count = count }] };

        if (change == "gain")
            Wallet.Gain(ItemIds.Coin, count, "test");
        else if (change == "package")
            Wallet.Gain(item, WalletSource.Restore);
        else if (change == "refund")
            Wallet.Refund(item);
        else
            Assert.Equal(held != 0 && count > 0, Wallet.Use(ItemIds.Coin, count, "test"));

        Assert.Equal((after, told), (Coins, heard));
    }

    [Fact]
    public void Paid_and_free_gains_are_reported_apart_and_restored_ones_not_at_all()
    {
        this.StartStore();
        var events = RecordedEvents.Listen();
        Wallet.Get(ItemIds.Hint)!.unitPrice = 0.03125f;
        var hints = new ShopItem { rewards = [new() { itemId = ItemIds.Hint, count = 3 }] };

        Wallet.Gain(hints, WalletSource.Recovery);
        Wallet.Gain(ItemIds.Hint, 2, WalletSource.Recovery);
        Wallet.Gain(hints, WalletSource.Restore);
        Wallet.Use(ItemIds.Hint, 1, "play");
        Wallet.Use(ItemIds.Hint, 1, WalletSource.RestoreExpired);

        Assert.Equal(["hint|3|3|initial|recovery|0.0312"], Reported(IAP_Events.BUY));
        Assert.Equal(["hint|2|5|initial|recovery|0.0312"], Reported(IAP_Events.EARN));
        Assert.Equal(["hint|1|7|initial|play|0.0312"], Reported(IAP_Events.USE));
        IEnumerable<string> Reported(string name) => events.Of(name).Select(values => string.Join('|', values));
    }

    [Fact]
    public void Coins_that_come_and_go_are_summed_in_money()
    {
        this.StartStore();

        Wallet.Gain(ItemIds.Coin, 400, "test");
        Wallet.Gain(ItemIds.Hint, 5, "test");
        Wallet.Use(ItemIds.Coin, 100, "test");

        var each = new WalletChange(Wallet.Get(ItemIds.Coin)!, 1, 0).UnitPrice;
        Assert.Equal([400 * each, 100 * each], [Sum("AEO_GETC"), Sum("AEO_USEC")]);
        static float Sum(string key) => ((CoinPriceEvent)ActionEventManager.GetActionEvent(key)!).TotalPrice;
    }

    [Fact]
    public void A_list_sets_what_it_names_and_leaves_the_rest()
    {
        this.StartStore();
        Assert.True(Wallet.LoadFromJson("""["hint",3,"stranger",9,"adfree",-1]"""));
        Assert.False(Wallet.LoadFromJson("no list"));
        Assert.Equal("""["coin",100,"hint",3,"adfree",-1]""", Wallet.ToJson());
        Assert.Contains("Wallet.Load ItemID Not Found : stranger", Warnings);
    }

    [Fact]
    public void Goods_of_a_later_version_wait_for_it_and_stay_out_of_the_cloud_copy()
    {
        Preferences.Set(WalletInstance.StorageKey, """["coin",7,"laser",4,"rocket",1]""");
        this.StartStore();
        Wallet.Gain(Item("coin120"), WalletSource.Iap);
        Wallet.LoadFromJson("""["coin",50,"rocket",2]""");
        var undo = new CloudSave.UserWalletDataConverter().PrepareUndo()!;
        Wallet.LoadFromJson("""["rocket",9]"""); // begins a copy that can't be written to its end
        undo();
        Assert.True(Wallet.Save());
        Assert.Equal("""["coin",50,"hint",0]""", Wallet.ToJson());

        using var later = new ResourceFolder(("LedgerwickScriptable.json",
            """{"inventoryItems":[{"id":"coin","consumable":true},{"id":"laser","consumable":true},{"id":"rocket"}]}"""));
        this.StartStore();
        Assert.Equal("""["coin",50,"laser",4,"rocket",2]""", Wallet.ToJson());
    }

    [Theory]
    [InlineData(0, 70)]
    [InlineData(5, 5)]
    public void An_old_balance_fills_only_an_empty_holding(int held, int after)
    {
        this.StartStore();
        Preferences.Set("wallet_balance", 70);
        Wallet.Get(ItemIds.Coin)!.count = held;

        Wallet.MigrationFromBalanceToInventory(ItemIds.Coin);

        Assert.Equal(after, Coins);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pause_or_the_end_stores_the_wallet_under_the_devices_key(bool quits)
    {
        UseDisk();
        this.StartStore();
        Wallet.Gain(ItemIds.Coin, 20, "test");
        if (quits)
            LedgerwickInstance.Instance!.OnApplicationQuit();
        else
            LedgerwickInstance.Instance!.OnApplicationPause(true);
        Restart(CopyDisk(), null);
        Assert.Equal(120, Coins);

        var stored = Convert.FromBase64String(Preferences.GetText(WalletInstance.StorageKey));
        using var cipher = Aes.Create();
        cipher.Key = SHA256.HashData(Encoding.UTF8.GetBytes(Profile.VID));
        Assert.Equal("""["coin",120,"hint",0]"""u8.ToArray(), cipher.DecryptCbc(stored[16..], stored[..16]));
        Assert.NotEqual(StoreCryptoUtility.Encrypt("[]"), StoreCryptoUtility.Encrypt("[]"));
    }

    [Theory]
    [InlineData("""  ["coin",7]""", 7, false)]
    [InlineData("AAAAAAAAAAAAAAAA", StartingCoins, true)]
    [InlineData("q83vEjRWeJCrze8SNFZ4kKvN7xI0VniQq83vEjRWeJA=", StartingCoins, true)]
    [InlineData("no wallet at all", StartingCoins, true)]
    [InlineData("""["coin",7,"hi""", StartingCoins, true)]
    [InlineData("""["coin",7,"hint","many"]""", 7, true)]
    [InlineData("""["coin",7,"hint"]""", 7, true)]
    public void A_damaged_wallet_is_named_and_kept_and_the_game_goes_on(string stored, int coins, bool isDamaged)
    {
        AllowErrors();
        Preferences.Set(UnreadableWallets.KeyOf(1), "an earlier one");
        Preferences.Set(WalletInstance.StorageKey, stored);
        this.StartStore();

        Assert.True(Wallet.Save());
        Assert.Equal((coins, isDamaged, isDamaged), (Coins, UnreadableWallets.AwaitsCloudCopy, Alerts.IsOpen));
        Assert.Equal(isDamaged, Warnings.Any(line => line.StartsWith("Data is corrupted", StringComparison.Ordinal)));
        Assert.Equal(isDamaged ? stored : "", Preferences.GetText(UnreadableWallets.KeyOf(2)));
    }

    [Theory]
    [InlineData("{ torn")]
    [InlineData("{}")]
    public void Without_a_catalogue_the_stored_wallet_is_left_alone(string catalogue)
    {
        using var shipped = new ResourceFolder(("LedgerwickScriptable.json", catalogue));
        AllowErrors();
        ExpectError("Cannot load the resource LedgerwickScriptable");
        Preferences.Set(WalletInstance.StorageKey, """["coin",7]""");
        new LedgerwickInstance().Initialize();

        Assert.False(Wallet.Save());
        Assert.Equal("""["coin",7]""", Preferences.GetText(WalletInstance.StorageKey));
    }
}
