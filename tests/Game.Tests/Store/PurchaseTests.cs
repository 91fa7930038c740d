/*
 * Follows purchases from the request through the store's answer to the wallet, the payer status
 * and the reported events. Ledgerwick asks the scripted store, whose OnPurchase handler decides
 * when and how the listener is called back; Finish yields the result of the request. A paid
 * transaction stays in Store.Open until the game confirms it, so an empty list means that the game
 * has accepted the goods. The last test uses the practice store instead, with its own dialog and
 * its own record of lasting purchases.
 */
using Cellora.Consent;
using Cellora.Store;

namespace Cellora.Game.Tests;

public class PurchaseTests : StoreTest
{
    const string Pack = "coin120";

    /// <summary>
    /// A present is granted like a purchase but does not make the player a payer. A failure
    /// reported for another product must not end the purchase in progress.
    /// </summary>
    [Theory]
    [InlineData("bought", Reason.None, 120, true)]
    [InlineData("late", Reason.None, 120, true)]
    [InlineData("delivered twice", Reason.None, 120, true)]
    [InlineData("another fails first", Reason.None, 120, true)]
    [InlineData("present", Reason.None, 120, false)]
    [InlineData("cancelled", Reason.UserCancelled, 0, false)]
    [InlineData("declined", Reason.PaymentDeclined, 0, false)]
    [InlineData("deferred", Reason.ExistingPurchasePending, 0, false)]
    [InlineData("no product", Reason.NullProduct, 0, false)]
    [InlineData("store breaks", Reason.Unknown, 0, false)]
    internal void Each_outcome_ends_with_the_right_wallet_and_leaves_the_store_free(string outcome, Reason reason, int gained, bool hasPaid)
    {
        // The row in which the store throws may log this error; the other rows pass without it.
        AllowErrors("out of order");
        this.StartStore(Store);
        Store.OnPurchase = product => Play(outcome, product).Forget();
        if (outcome == "store breaks")
            Store.OnPurchase = _ => throw new InvalidOperationException("out of order");
        // Game time stands still, so a purchase must finish without scaled time. Play therefore
        // waits in unscaled time.
        Clock.Scale = 0;

        var output = Finish(Ledgerwick.Purchase(Pack));

        Assert.Equal((gained > 0, gained > 0, reason), (output.Ok, output.IsGranted, output.Reason));
        Assert.Equal((StartingCoins + gained, hasPaid, hasPaid ? 1 : 0), (Coins, Ledgerwick.IsRich, Platform.TotalPurchaseCount));
        // A flag or transaction left behind here would stand in the way of later purchases.
        Assert.False(Ledgerwick.IsPurchasing);
        Assert.Empty(Store.Open);
    }

    [Fact]
    public void A_minor_who_may_not_buy_never_reaches_the_store()
    {
        this.StartStore(Store);
        // The store would pay if it were asked, so an unchanged balance shows that it was not.
        Store.OnPurchase = product => Play("bought", product).Forget();
        Controllers.Publish(new(true, RestrictionPresets.BrazilEca, SignificantChangeStatus.Ok, true));
        Assert.Equal((Reason.AgeRestricted, StartingCoins), (Finish(Ledgerwick.Purchase(Pack)).Reason, Coins));
    }

    [Theory]
    [InlineData(Pack, ItemIds.Coin, StartingCoins, 120)]
    [InlineData(ItemIds.AdFree, ItemIds.AdFree, 0, 1)]
    public void A_pending_payment_brings_its_goods_only_when_it_is_paid(string id, string good, int before, int gained)
    {
        this.StartStore(Store);
        Store.AwaitsPayment = true;
        // AwaitsPayment makes the store call the transaction deferred, and the empty order id
        // marks it as not yet paid.
        Store.OnPurchase = _ => Store.Deliver(Store.Pay(id, googleOrderId: ""));
        Assert.Equal(Reason.ExistingPurchasePending, Finish(Ledgerwick.Purchase(id)).Reason);
        // Delivering it again without an order id must change nothing. It is still open, or Single
        // would throw.
        Store.Deliver(Store.Open.Single());
        Assert.Equal(before, Wallet.GetItemCount(good));

        // The order id is what counts as payment here: the goods come although AwaitsPayment is
        // still true.
        Store.Deliver(Store.Open.Single() with { GoogleOrderId = "GPA.1" });

        Assert.Equal(before + gained, Wallet.GetItemCount(good));
        Assert.Empty(Store.Open);
    }

    [Fact]
    public void Each_purchase_gets_its_own_answer()
    {
        this.StartStore(Store);
        // The store stays silent, so the first purchase is still running when the second is
        // requested.
        Store.OnPurchase = _ => { };
        var first = Ledgerwick.Purchase(Pack);
        var tooEarly = Ledgerwick.Purchase("coin620");
        Store.Deliver(Store.Pay(Pack, "GPA.7"));
        Store.Refuse(Reason.PaymentDeclined);
        var failures = new List<Reason>();
        // Set after the first two requests, the listener hears of the third one's failure alone.
        Ledgerwick.SetOnProcessPurchaseFail((_, reason) => failures.Add(reason));
        var next = Ledgerwick.Purchase("coin620");

        // The reported transaction id is the order id GPA.7, not the t1 that the scripted store
        // gave the transaction.
        Assert.Equal((true, "GPA.7"), (Finish(first).Ok, Finish(first).TransactionId));
        Assert.Equal((Reason.AlreadyOnProcess, Reason.PaymentDeclined), (Finish(tooEarly).Reason, Finish(next).Reason));
        Assert.Equal([Reason.PaymentDeclined], failures);
    }

    [Fact]
    public void What_cannot_be_bought_never_reaches_the_store()
    {
        this.StartStore(Store);
        Assert.Equal(Reason.InvalidProductId, Finish(Ledgerwick.Purchase("nothing")).Reason);
        // The catalogue still knows coin620 but the store no longer offers it, which gives
        // NullProduct. An id unknown to the catalogue gives InvalidProductId.
        Store.Products = [.. Store.Products.Where(product => product.Id != "coin620")];
        Assert.Equal(Reason.NullProduct, Finish(Ledgerwick.Purchase("coin620")).Reason);
        Device.IsOnline = false;
        Assert.Equal(Reason.NetworkNotReachable, Finish(Ledgerwick.Purchase(Pack)).Reason);
        Assert.Equal(StartingCoins, Coins);
    }

    [Fact]
    public void Unasked_goods_are_granted_and_reported_and_a_present_is_announced()
    {
        this.StartStore(Store);
        var (events, presents) = (RecordedEvents.Listen(), new List<string>());
        Ledgerwick.OnPlayGrantedRewardReceived += item => presents.Add(item.id);

        // Nobody asked for these goods. The empty order id makes them a present, which is
        // announced and leaves the player a non-payer; the paid pack after it is not announced.
        Store.Deliver(Store.Pay("coin620", googleOrderId: ""));
        Assert.False(Ledgerwick.IsRich);
        Store.Deliver(Store.Pay(Pack));

        // 620 from the present and 120 from the paid pack make 740.
        Assert.Equal(StartingCoins + 740, Coins);
        Assert.Equal(["coin620"], presents);
        Assert.Equal(["success coin620 PlayGrantedReward", "success coin120 None"],
            events.Of("purchase").Select(values => string.Join(' ', values[..3])));
    }

    [Fact]
    public void A_listener_may_grant_unasked_goods_and_what_it_fails_at_stays_open()
    {
        this.StartStore(Store);
        ExpectError("not now");
        // A listener that throws leaves the transaction unconfirmed, so the store can deliver it
        // again. The next listener grants 7 coins in place of the pack's 120, and that settles it.
        Ledgerwick.SetOnProcessPurchasePendingConsumables(_ => throw new InvalidOperationException("not now"));
        Store.Deliver(Store.Pay(Pack));
        Ledgerwick.SetOnProcessPurchasePendingConsumables(_ => Wallet.Gain(ItemIds.Coin, 7, "test"));
        Store.Deliver(Store.Open.Single());

        Assert.Equal(StartingCoins + 7, Coins);
        Assert.Empty(Store.Open);
    }

    [Fact]
    public void A_refund_takes_back_what_is_left()
    {
        this.StartStore(Store);
        Finish(Ledgerwick.Purchase(ItemIds.BigThanks));
        // Starting from 100 coins, spending 500 leaves fewer than the refund wants back. The
        // balance stops at 0 instead of falling to -400.
        Wallet.Use(ItemIds.Coin, 500, "hint");
        Ledgerwick.Refund(ItemIds.BigThanks);
        Assert.Equal((0, 0), (Coins, Wallet.GetItemCount(ItemIds.BigThanks)));
    }

    [Theory]
    [InlineData(23.9f, false)]
    [InlineData(24.1f, true)]
    public void A_payer_is_remembered_with_the_date_and_the_sums(float hoursLater, bool isOverADay)
    {
        UseDisk();
        this.StartStore(Store);
        var events = RecordedEvents.Listen();
        Item("coin620").price = "2.5";
        Finish(Ledgerwick.Purchase(Pack));
        // The day is counted from the first purchase: after 24.1 hours the player is over a day,
        // although the second purchase has only just been made.
        Time.Advance(hoursLater * 3600);
        Finish(Ledgerwick.Purchase("coin620"));
        // The sums use the catalogue prices, not the store's 2 euros: 0.99 + 2.5 = 3.49, reported
        // as 3.
        Assert.Equal([("total_purchase_count", "2"), ("total_purchase_amount", "3"), ("ltv", "3")],
            events.Properties.TakeLast(3));

        Restart(CopyDisk(), Store);
        Assert.Equal((true, isOverADay), (Ledgerwick.IsRich, Ledgerwick.IsRichOver24Hours));
    }

    [Fact]
    public void The_practice_store_asks_and_keeps_lasting_purchases()
    {
        this.StartStore();
        var cancelled = Ledgerwick.Purchase(ItemIds.AdFree);
        Pass(1);
        Assert.True(Sight.Shows("Practice purchase. No money is taken."));
        PressEscape();
        Assert.Equal(Reason.UserCancelled, Finish(cancelled).Reason);

        var taken = Ledgerwick.Purchase(ItemIds.AdFree);
        Click("Take it");
        Assert.True(Finish(taken).Ok);
        Assert.Equal(Reason.DuplicateTransaction, Finish(Ledgerwick.Purchase(ItemIds.AdFree)).Reason);

        // Emptying the wallet leaves the practice store's own record in place, and the restore
        // brings the item back from it.
        Wallet.LoadFromJson("""["adfree",0]""");
        Assert.True(Finish(Ledgerwick.Restore()).Ok);
        Assert.Equal(1, Wallet.GetItemCount(ItemIds.AdFree));
    }

    /// <summary>
    /// Plays the store's part for one named outcome. Cases that return never take money; the others
    /// go on to pay and deliver. The delay makes the answer arrive after the request, as a callback
    /// would.
    /// </summary>
    async Task Play(string outcome, StoreProduct product)
    {
        await Frames.DelayUnscaled(outcome == "late" ? 8 : 0.1f);
        switch (outcome)
        {
            case "cancelled":
                Store.Listener.OnPurchaseFailed(product, "UserCancelled");
                return;
            case "declined":
                // The lower case is deliberate input: the reason must be recognised whatever its
                // case.
                Store.Listener.OnPurchaseFailed(product, "paymentdeclined");
                return;
            case "deferred":
                Store.Listener.OnDeferred(product);
                return;
            case "no product":
                Store.Listener.ProcessPurchase(null);
                return;
            case "another fails first":
                Store.Listener.OnPurchaseFailed(Store.Products[^1], "UserCancelled");
                break;
        }
        // An empty order id makes a present, while null makes an ordinary purchase.
        var transaction = Store.Pay(product.Id, outcome == "present" ? "" : null);
        Store.Deliver(transaction);
        // The same transaction must be granted once and still end up confirmed.
        if (outcome == "delivered twice")
            Store.Deliver(transaction);
    }
}
