/*
 * Covers the link between the game and a store: connecting, failing and trying again, restoring,
 * subscriptions, prices and store pages. SellIn chooses the system and the store type, on which
 * many of the answers depend. The scripted store passes products through Pricing while connecting,
 * so pricing and lasting goods are set before the start where a test needs them there.
 */
using Cellora.Store;

namespace Cellora.Game.Tests;

public class StoreConnectionTests : StoreTest
{
    [Fact]
    public void Offline_the_wallet_works_and_the_store_waits_for_the_network()
    {
        IAPHelper.Instance.Service = Store;
        Device.IsOnline = false;
        StartPlatform();
        Pass(3);
        // Without a network no connection attempt has changed the state, yet the wallet works and
        // the price comes from the catalogue.
        Assert.Equal((StartingCoins, InitStateType.None), (Coins, Ledgerwick.InitState));
        Assert.Equal("$ 0.99", Item("coin120").GetPriceString());

        Device.IsOnline = true;
        // The game notices the network by itself; the test makes no request until the store is
        // ready.
        Pass(1.3f);
        Assert.Equal("2,00 €", Item("coin120").GetPriceString());
        Assert.Equal(Reason.AlreadyInitialized, Finish(Ledgerwick.Initialize()).Reason);
    }

    [Theory]
    [InlineData("with message", Reason.NoProductsAvailable)]
    [InlineData("without message", Reason.AppNotKnown)]
    [InlineData("exception", Reason.Unknown)]
    internal void A_failed_attempt_is_answered_and_the_next_one_may_work(string failure, Reason reason)
    {
        AllowErrors("out of order");
        var attempts = 0;
        IAPHelper.Instance.Service = Store;
        Store.OnConnect = failure switch
        {
            "with message" => () => Store.Listener.OnInitializeFailed("NoProductsAvailable", "empty shelves"),
            "without message" => () => Store.Listener.OnInitializeFailed("AppNotKnown"),
            _ => () => throw new InvalidOperationException("out of order"),
        };
        // Three attempts finish: the one at the start, the failed request and the slow one. The
        // request turned away with AlreadyOnProcess is not counted.
        Ledgerwick.OnFinishInitialize += () => attempts++;
        Device.IsOnline = true;
        StartPlatform();
        Pass(0.2f);
        Assert.Equal(reason, Finish(Ledgerwick.Initialize()).Reason);
        Assert.Equal(Reason.Uninitialized, Finish(Ledgerwick.Purchase("coin120")).Reason);

        // A connection that never answers keeps the attempt running until the listener is called
        // by hand below.
        Store.OnConnect = () => { };
        var slow = Ledgerwick.Initialize();
        Assert.Equal(Reason.AlreadyOnProcess, Finish(Ledgerwick.Initialize()).Reason);
        Store.Listener.OnInitialized();
        Assert.True(Finish(slow).Ok);
        Assert.Equal(3, attempts);
    }

    [Theory]
    [InlineData("iOS", StoreType.AppleStore, true, Reason.None, 1)]
    [InlineData("Android", StoreType.GoogleStore, false, Reason.FailRestoreTransactions, 0)]
    [InlineData("Android", StoreType.AmazonStore, true, Reason.UnsupportedStoreType, 0)]
    [InlineData("Windows", StoreType.WindowsStore, true, Reason.Unknown, 1)]
    internal void Restoring_twice_gives_once(string system, StoreType storeType, bool succeeds, Reason reason, int held)
    {
        this.StartStore(Store);
        SellIn(system, storeType);
        Store.RestoreSucceeds = succeeds;
        // The purchase is paid but not delivered, so the wallet can get it from a restore alone.
        Store.Pay(ItemIds.AdFree);
        Finish(Ledgerwick.Restore());

        // The second answer is the one checked. On Windows the item is held although the reason is
        // Unknown, and on Amazon the restore is turned down even though the store would succeed.
        Assert.Equal(reason, Finish(Ledgerwick.Restore()).Reason);
        Assert.Equal(held, Wallet.GetItemCount(ItemIds.AdFree));
    }

    [Theory]
    [InlineData("Android", StoreType.GoogleStore, 1)]
    [InlineData("iOS", StoreType.AppleStore, 0)]
    internal void Only_one_store_restores_at_the_start(string system, StoreType storeType, int held)
    {
        SellIn(system, storeType);
        // Built by hand because Pay looks the product up in Products, which is empty until the
        // store is initialized.
        Store.Lasting.Add(new(ItemIds.AdFree, ItemIds.AdFree, ProductType.NonConsumable, ""));
        this.StartStore(Store);
        Pass(0.2f);
        Assert.Equal(held, Wallet.GetItemCount(ItemIds.AdFree));
    }

    [Fact]
    public void A_subscription_is_held_while_it_runs()
    {
        this.StartStore(Store);
        // The copy turns the item into a subscription. Delivering it again asks for its state
        // anew, so one delivery can give the item and the next can take it away.
        var club = Store.Pay(ItemIds.AdFree) with { Type = ProductType.Subscription, Receipt = "receipt" };
        Store.Products = [club];
        Assert.Null(Ledgerwick.GetSubscriptionInfoById(ItemIds.AdFree));

        (bool?, int, int)[] answers = [(false, 3, 1), (null, 2, 1), (null, 0, 0), (false, 9, 1), (true, 9, 0)];
        // A known expiry decides by itself: true takes the item away even with 9 days left. When
        // it is null the remaining days decide, so 2 days hold the item and 0 do not.
        foreach (var (isExpired, days, held) in answers)
        {
            Store.Subscription = new(club.Id, isExpired, TimeSpan.FromDays(days));
            Store.Deliver(club);
            Assert.Equal(held, Wallet.GetItemCount(ItemIds.AdFree));
        }
        // Five deliveries of one subscription leave one entry, the latest.
        Assert.Equal([Store.Subscription!], Ledgerwick.GetSubscriptionInfoList());
    }

    /// <summary>
    /// A price above 0 is shown as code and number. At 0 the store's own text is used: for CHF it
    /// is reworked behind the code, for USD it stays as it is, blanks included.
    /// </summary>
    [Theory]
    [InlineData("Android", StoreType.GoogleStore, "CHF", 2, "CHF 2")]
    [InlineData("Windows", StoreType.WindowsStore, "CHF", 0, "CHF F. 1,50")]
    [InlineData("Windows", StoreType.WindowsStore, "USD", 0, " Fr. 1,50¤ ")]
    internal void Prices_are_shown_by_currency_and_remembered(string system, StoreType store, string code, int number, string shown)
    {
        this.StartStore(Store);
        SellIn(system, store);
        var product = Store.Products[0] with
        {
            IsoCurrencyCode = code,
            LocalizedPrice = number,
            LocalizedPriceString = " Fr. 1,50¤ ",
        };
        // The stranger is not in the catalogue and comes first. The update reports false, yet the
        // product after it still gets its price.
        Store.Products = [product with { Id = "stranger" }, product];

        Assert.False(Ledgerwick.UpdateServerPrices());
        // A new item with nothing but the id finds the price, so prices are remembered by id and
        // not in the item.
        Assert.Equal(shown, new ShopItem { id = product.Id }.GetPriceString());
    }

    [Fact]
    public void On_Amazon_a_subscription_is_priced_and_bought_through_its_only_child()
    {
        SellIn("Android", StoreType.AmazonStore);
        // Using the id as price text shows which product a price was taken from.
        Store.Pricing = product => product with { IsoCurrencyCode = "USD", LocalizedPriceString = product.Id };
        this.StartStore(Store);
        (Item("coin120").productType, Item("coin620").parentId) = (ProductType.Subscription, "coin120");
        // The parent and the type were changed after the start, so the prices have to be worked
        // out again.
        Ledgerwick.UpdateServerPrices();
        Assert.Equal("coin620", Item("coin120").GetPriceString());
        Finish(Ledgerwick.Purchase("coin120"));
        Assert.Equal(StartingCoins + 620, Coins);

        // With two children the choice is no longer clear, and the purchase fails instead of
        // picking one.
        Item("coin1320").parentId = "coin120";
        ExpectError("There is not one child id");
        Assert.Equal(Reason.Unknown, Finish(Ledgerwick.Purchase("coin120")).Reason);
    }

    [Fact]
    public void Store_links_take_no_orders_from_what_is_put_into_them()
    {
        SellIn("Android", StoreType.GoogleStore);
        Assert.Equal("market://details?id=games.cellora", StorePages.PageLink(null, reviewPage: true));
        // The search text is percent-encoded, so its & and = stay part of the words and cannot add
        // parameters to the link.
        Assert.Equal("market://search?c=apps&q=a%20b%26c%3Dd", StorePages.SearchLink("a b&c=d"));
    }

    [Theory]
    [InlineData(false, "ms-windows-store://pdp/?ProductId=9NCELLORA")]
    [InlineData(true, "ms-windows-store://review/?ProductId=9NCELLORA")]
    public void The_Windows_store_opens_the_games_page_though_no_other_link_of_its_kind_does(bool reviewPage, string link)
    {
        SellIn("Windows", StoreType.WindowsStore);
        PlatformContext.ConfigurationTable.storekey = "9NCELLORA";
        // Opened directly, a link of this kind is refused and no address is recorded.
        NativeInterface.OpenURL("ms-windows-store://pdp/?ProductId=other");
        Assert.Equal("", Device.OpenedAddress);
        // The address passed in is not used on Windows; the link is built from storekey, and
        // reviewPage selects the page.
        Ledgerwick.OpenStore("ms-settings:", reviewPage);
        Assert.Equal(link, Device.OpenedAddress);
    }
}
