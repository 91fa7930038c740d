/*
 * Checks the shipped catalogue and the rules of a single shop item: whether it can be sold, what
 * price it shows and how an action's price id is taken apart. The first two tests start the
 * practice store, since price text and sellability depend on the running shop and wallet; the last
 * needs nothing but a bare item.
 */
using Cellora.Store;

namespace Cellora.Game.Tests;

public class ShopItemTests : StoreTest
{
    [Fact]
    public void Everything_that_ships_can_be_sold_and_shows_no_real_price()
    {
        this.StartStore();
        var catalogue = LedgerwickInstance.Instance!;
        Assert.Distinct(catalogue.ShopItems.Select(item => item.productId));
        Assert.All(catalogue.ShopItems, item =>
        {
            Assert.True(item.IsSellable && item.GetPriceNumber() > 0 && Resources.Has($"sprites/{item.icon}"));
            Assert.All(item.rewards, reward => Assert.NotNull(catalogue.GetInventoryItemByID(reward.itemId)));
            Assert.Equal("Free (practice)", item.GetPriceString());
        });
        // Packages without a product id are null here and are dropped by OfType. Each remaining id
        // must name a product that grants one item of that same id.
        var unlocks = DataContainer.Data.packages.Select(package => package.iap).OfType<string>().ToList();
        Assert.NotEmpty(unlocks);
        Assert.All(unlocks, id => Assert.Equal(1, Item(id).CountOf(id)));
    }

    /// <summary>
    /// The wallet text lists a name and then its count. Owning adfree once blocks its sale, while
    /// 500 coins do not block a coin pack; a coin count of -1 does.
    /// </summary>
    [Theory]
    [InlineData(ItemIds.AdFree, """["adfree",0]""", true)]
    [InlineData(ItemIds.AdFree, """["adfree",1]""", false)]
    [InlineData("coin120", """["coin",500]""", true)]
    [InlineData("coin120", """["coin",-1]""", false)]
    public void Nothing_is_sold_that_the_player_has_for_good(string id, string wallet, bool isSellable)
    {
        this.StartStore();
        Wallet.LoadFromJson(wallet);
        Assert.Equal(isSellable, Item(id).IsSellable);
        // This switch overrides the wallet, so rows that were sellable a moment ago are refused
        // too.
        Ledgerwick.DisableCashPurchase();
        Assert.False(Item(id).IsSellable);
    }

    [Theory]
    [InlineData("Buy@Panel.Open", "Buy", "Panel", "Open")]
    [InlineData("Buy@Panel", "Buy", "", "")]
    [InlineData("A.B@C.D", "A.B", "C", "")]
    [InlineData("Open.Now", "", "", "Now")]
    public void An_actions_price_id_names_button_target_and_message(string priceId, string button, string target, string method)
    {
        // Badly formed ids log this error and still give the parts that can be read, with empty
        // text for the rest.
        AllowErrors("PriceID is mal formrmed");
        var item = new ShopItem { type = ItemType.Action2Item, productId = priceId };
        Assert.Equal((button, target, method), (item.GetBuyButtonName(), item.GetActionTarget(), item.GetActionMethod()));
    }
}
