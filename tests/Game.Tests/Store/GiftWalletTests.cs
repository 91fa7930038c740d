/*
 * Checks that a gift's coins and the mark that it was taken are saved together. Restarting from a
 * disk copy stands for a killed game: the 50 coins are there, and the same message adds nothing.
 */
using Cellora.Net;
using Cellora.Store;

namespace Cellora.Game.Tests;

public sealed class GiftWalletTests : StoreTest
{
    [Fact]
    public void A_gift_and_its_mark_outlive_a_killed_game_together()
    {
        var gift = new ControlCenter.Msg { idx = "a", item = ItemIds.Coin, amount = "50" };
        UseDisk();
        this.StartStore(Store);
        IGiftWallet.Link.Replace(new GiftWallet());
        ControlCenter.UseMessage(gift);

        Restart(CopyDisk(), Store);
        IGiftWallet.Link.Replace(new GiftWallet());
        Assert.Equal(StartingCoins + 50, Coins);
        ControlCenter.UseMessage(gift);
        Assert.Equal(StartingCoins + 50, Coins);
    }
}
