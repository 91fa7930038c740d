/*
 * Stops the game at chosen moments of a sale and checks that the goods arrive exactly once after a
 * restart. A stop is a copy of the disk together with the transactions the store still held open.
 * The scripted store outlives the restart and delivers its open transactions when the game
 * connects again. What was not saved must therefore still be open, and what was granted must be
 * recognised.
 */
using Cellora.Store;

namespace Cellora.Game.Tests;

public class StoppedPurchaseTests : StoreTest
{
    /// <summary>
    /// Listed in the order in which a sale passes through them.
    /// </summary>
    public enum Moment { Paid, FirstRewardTold, Confirming, Confirmed }

    /// <summary>
    /// Four moments, two products and two ways of arriving give 16 cases.
    /// </summary>
    public static MatrixTheoryData<Moment, string, bool> Stops =>
        new(Enum.GetValues<Moment>(), [ItemIds.BigThanks, ItemIds.AdFree], [true, false]);

    [Theory, MemberData(nameof(Stops))]
    public void Goods_come_exactly_once_wherever_the_game_stops(Moment moment, string id, bool wasAsked)
    {
        UseDisk();
        this.StartStore(Store);
        var afterPowerCut = CopyDisk();
        // Holds what was last settled, whereas a copy taken at the moment itself also has writes
        // that a power cut could lose. The first copy covers a cut before anything settles.
        Preferences.Settled += () => afterPowerCut = CopyDisk();
        (string[] Disks, StoreProduct[] Open)? left = null;
        // Keeps the first time the chosen moment is reached and ignores later ones. The open
        // transactions are copied because the sale goes on and confirms them.
        void Reach(Moment now) => left ??= now == moment ? ([CopyDisk(), afterPowerCut], [.. Store.Open]) : null;
        void Sell()
        {
            var transaction = Store.Pay(id);
            Reach(Moment.Paid);
            Store.Deliver(transaction);
            Reach(Moment.Confirmed);
        }
        Wallet.ItemChangedCallback += (_, _) =>
        {
            Wallet.Save(); // the worst that a listener can do between two rewards
            Reach(Moment.FirstRewardTold);
        };
        Store.BeforeConfirming = () => Reach(Moment.Confirming);
        Store.OnPurchase = _ => Sell();
        if (wasAsked)
            Finish(Ledgerwick.Purchase(id));
        else
            Sell();

        foreach (var disk in left!.Value.Disks)
        {
            // The list is empty by now, so this gives the store back what it held at the moment of
            // the stop.
            Store.Open.AddRange(left.Value.Open);
            // The first start may receive the goods from the store. The second finds nothing open,
            // so it shows that they were saved and are not granted again.
            for (var start = 0; start < 2; start++)
            {
                Restart(disk, Store);
                Assert.Equal((1, StartingCoins + Item(id).CountOf(ItemIds.Coin)), (Wallet.GetItemCount(id), Coins));
                Assert.True(Ledgerwick.IsRich);
                Assert.Empty(Store.Open);
            }
        }
    }

    [Fact]
    public void TheCloudHearsOfNoGoodsThatAPowerCutCouldStillTake()
    {
        UseDisk();
        this.StartStore(Store);
        var (afterPowerCut, whenTold) = (CopyDisk(), "");
        Preferences.Settled += () => afterPowerCut = CopyDisk();
        // Records which settled state existed when listeners were told. The store has nothing left
        // to deliver after the sale, so the coins must come from that disk alone.
        Wallet.ItemChangedCallback += (_, _) => whenTold = afterPowerCut; // its listeners upload

        Finish(Ledgerwick.Purchase("coin620"));
        Restart(whenTold, Store);
        Assert.Equal(StartingCoins + 620, Coins);
    }

    [Theory]
    [InlineData(ItemIds.BigThanks)]
    [InlineData(ItemIds.AdFree)]
    public void What_a_full_disk_did_not_take_is_not_confirmed(string id)
    {
        UseDisk();
        this.StartStore(Store);
        Wallet.Save();
        // This copy is made before the disk fills up, so it knows nothing of the purchase.
        var disk = CopyDisk();
        FillDisk();

        Assert.True(Finish(Ledgerwick.Purchase(id)).Ok);
        // Delivered again, the goods are neither granted twice nor confirmed, because they are
        // still not saved. The open transaction is what brings them back after the restart.
        Store.Deliver(Assert.Single(Store.Open));
        Assert.Equal((1, 1), (Wallet.GetItemCount(id), Store.Open.Count));

        Restart(disk, Store);
        Assert.Equal((1, StartingCoins + Item(id).CountOf(ItemIds.Coin)), (Wallet.GetItemCount(id), Coins));
        Assert.Empty(Store.Open);
    }

    [Fact]
    public void The_practice_store_delivers_again_what_the_game_could_not_take()
    {
        UseDisk();
        this.StartStore();
        var purchase = Ledgerwick.Purchase("coin620");
        // Without a wallet the grant fails and so does the purchase, but the practice store keeps
        // the transaction.
        Wallet.Current = null;
        ExpectError("no wallet");
        Click("Take it");
        Assert.False(Finish(purchase).Ok);

        var disk = CopyDisk();
        Restart(disk, null);
        // The second restart shows that the delivery made in the first is not repeated.
        Restart(disk, null);
        Assert.Equal(StartingCoins + 620, Coins);
    }
}
