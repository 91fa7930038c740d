/*
 * Runs purchases against a scripted store and checks the answer given to the caller, the coins,
 * the screen lock and the alerts. Most tests start the store, set how it reacts, then buy through
 * Buy, which collects each answer in a shared list. The store's reaction must be set before the
 * purchase begins. The last test builds the store connection by hand, because it needs one that
 * fails first and recovers later.
 */
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Game.Tests;

public sealed class PurchaseFlowTests : StoreTest
{
    const string Failed = "Purchase could not be completed.";

    /// <summary>
    /// Answers in the order in which they arrive; an empty list proves that the callback was not
    /// called.
    /// </summary>
    readonly List<bool> answers = [];

    [Fact]
    public void A_second_purchase_is_refused_and_the_first_is_granted_once()
    {
        this.StartStore(Store);
        // Does nothing, so the first purchase stays open until the test delivers its payment
        // below.
        Store.OnPurchase = _ => { };
        var first = StoreHelper.Purchase("coin120", answers.Add);
        // Refused while the first is pending, which is why false comes before true in the answers.
        // The refusal must not release the lock the first purchase holds.
        Assert.False(Finish(StoreHelper.Purchase("coin120", answers.Add)));
        Pass(1);
        Assert.True(Scene.IsLocked);

        Store.Deliver(Store.Pay("coin120"));
        Assert.True(Finish(first));
        Assert.Equal([false, true], answers);
        Assert.Equal(StartingCoins + 120, Coins);
        Assert.False(Scene.IsLocked);
    }

    /// <summary>
    /// A null notice means that no alert may open: a player who cancelled needs no explanation, and
    /// an unknown id is answered with false alone.
    /// </summary>
    [Theory]
    [InlineData("coin120", Reason.UserCancelled, null)]
    [InlineData("coin120", Reason.PaymentDeclined, Failed)]
    [InlineData("coin120", Reason.DuplicateTransaction, Failed)]
    [InlineData("unknown", Reason.PaymentDeclined, null)]
    internal void A_failure_is_answered_and_explained(string id, Reason reason, string? notice)
    {
        this.StartStore(Store);
        Store.Refuse(reason);
        Buy(id);
        Assert.Equal([false], answers);
        Assert.Equal((StartingCoins, false, notice is not null), (Coins, Scene.IsLocked, Alerts.IsOpen));
        Assert.True(notice is null || Sight.Shows(notice));
    }

    [Fact]
    public void Alerts_keep_three_seconds_apart()
    {
        this.StartStore(Store);
        Store.Refuse(Reason.PaymentDeclined);
        Buy("coin120");
        Click("OK");
        Buy("coin120");
        Assert.False(Alerts.IsOpen);
        // Three seconds on, the same failure may raise an alert again; the one before was answered
        // without any.
        Pass(3);
        Buy("coin120");
        Assert.True(Alerts.IsOpen);
    }

    /// <summary>
    /// For coin120 the same reason counts as a failure; here the item is owned once afterwards and
    /// the caller hears true.
    /// </summary>
    [Fact]
    public void The_rotate_mode_is_granted_when_the_store_calls_it_a_duplicate()
    {
        this.StartStore(Store);
        Store.Refuse(Reason.DuplicateTransaction);
        Buy(ItemIds.RotateMode);
        Assert.Equal([true], answers);
        Assert.Equal(1, Wallet.GetItemCount(ItemIds.RotateMode));
    }

    [Fact]
    public void A_minor_gets_the_laws_notice_in_place_of_the_callers_own()
    {
        this.StartStore(Store);
        var events = RecordedEvents.Listen();
        Store.Refuse(Reason.UserCancelled);
        Finish(PurchaseWrapper.Purchase("coin120", opts: new()
        {
            OnAdjustResult = (_, _) => new(false, Reason.AgeRestricted),
            OnPurchaseFailed = (_, _) => answers.Add(false),
        }));
        Click("Entendi");
        StepUntil(() => events.Names.Contains("ecaconfirm"));
        Assert.Contains("AgeSignals: OnSupervised|AgeRestricted|coin120", events.Lines);
        Assert.Empty(answers);
    }

    [Fact]
    public void Offline_the_store_is_not_asked()
    {
        this.StartStore(Store);
        Device.IsOnline = false;
        Buy("coin120");
        Assert.Equal([false], answers);
        Assert.True(Sight.Shows("Please check your connection"));
    }

    [Fact]
    public void A_fault_on_the_way_is_answered_and_blocks_no_later_purchase()
    {
        this.StartStore(Store);
        ExpectError("broken hook");
        // Throws before the store is reached. The caller must still get false, and the next
        // purchase must not find the failed one still pending.
        var options = new PurchaseOptions { OnBeforePurchase = () => throw new IOException("broken hook") };
        Finish(PurchaseWrapper.Purchase("coin120", answers.Add, opts: options));
        Buy("coin120");
        Assert.Equal([false, true], answers);
    }

    [Fact]
    public void A_store_that_is_away_is_tried_again_at_most_every_ten_seconds()
    {
        StartSetups();
        // Keeps the working connect handler, so that the store can come back later in the test.
        var (events, connects, connect) = (RecordedEvents.Listen(), 0, Store.OnConnect);
        Store.OnConnect = () =>
        {
            connects++;
            Store.Listener.OnInitializeFailed("away");
        };
        IAPHelper.Instance.Service = Store;
        new LedgerwickInstance().Initialize();
        StepUntil(() => StoreAvailability.Current == StoreAvailability.State.Unavailable);

        Buy("coin120");
        Assert.True(Sight.Shows("Could not connect to the store."));
        var before = connects;
        Buy("coin120");
        // The second attempt falls within the ten seconds and must not connect again.
        Assert.Equal(before, connects);

        Pass(10);
        Store.OnConnect = connect;
        Buy("coin120");
        Assert.Equal([false, false, true], answers);
        // One entry per purchase: two stopped by the missing store, the third successful after the
        // wait.
        Assert.Equal(["blocked", "blocked", "recovered"], events.Of("Ledgerwick_StoreNotReady").Select(values => values[0]));
    }

    void Buy(string id)
    {
        // Waits for the purchase, then runs one more step before the caller looks for alerts.
        Finish(StoreHelper.Purchase(id, answers.Add));
        Step();
    }
}
