/*
 * Checks the loggers for offers, loading, frame rates, the funnel, the economy and transactions by
 * the exact values of the events they send. Most tests set the stage name, prices or play time
 * first, run a logger, and compare the fields joined with bars. RecordedEvents listens from the
 * constructor on, after the setups. Time is moved by hand, so durations in the expected texts are
 * exact, and random transaction ids are replaced by running numbers before they are compared.
 */
using Cellora.Analytics;
using Cellora.Store;

namespace Cellora.Game.Tests;

public sealed class CommonLogTests : AnalyticsTest
{
    readonly RecordedEvents events;

    public CommonLogTests() => events = StartListening();

    /// <summary>
    /// An offer not taken is a "chance", and as a repeat it is not reported at all. Once taken, a
    /// repeat is reported like any other. The word for success is accepted in either case for a
    /// reward, while USECOIN with "Success" fails.
    /// </summary>
    [Theory]
    [InlineData(null, false, "success", "chance|fail|icon_touch|shop||3.00|||A|mine")]
    [InlineData(null, true, "", null)]
    [InlineData(Classification.REWARD, true, "success", "reward|success|icon_touch|shop|left|3.00||62.00|A|mine")]
    [InlineData(Classification.USECOIN, false, "Success", "usecoin|fail|icon_touch|shop|left|3.00||62.00|A|mine")]
    [InlineData(Classification.IAP, false, "UserCancelled", "iap|fail|icon_touch|shop|left|3.00|UserCancelled|62.00|A|mine")]
    [InlineData(Classification.INTERSTITIAL, false, "success", "interstitial|success|||||success|62.00|A|mine")]
    internal void An_offer_is_reported_once_and_pauses_count_only_after_it_was_taken(Classification? form, bool isRepeat,
        string end, string? expected)
    {
        LedgerwickStage.SetStageName("A");
        var logger = new ChanceInfoLogger("shop", How.ICON_TOUCH, isRepeat) { CustomContent = "mine" };
        // This minute is before the offer is taken and must not show up in the 3.00 seconds of the
        // choice.
        StayAway(60);
        Time.Advance(3);
        if (form != null)
        {
            logger.ChanceClassification(form.Value, "left");
            // One frame of 1/60 second is taken off, because StayAway steps once itself; together
            // they make the 62.00 expected.
            StayAway(62 - 1 / 60.0);
        }
        logger.EndProcessWith(end);
        // A second end, of whatever kind, is ignored.
        logger.EndProcessWith(new PurchaseOutput(true, default));
        Assert.Equal(expected, Lines("Chanceinfo").SingleOrDefault());
    }

    [Fact]
    public void A_logger_that_fails_keeps_the_pause_from_no_other()
    {
        ExpectError("broken");
        // Registered first, so its exception comes before the other logger hears of the pause.
        CommonLogEventSender.Register(new BrokenLogger());
        using (var paused = new LoadingTimeLogger())
        {
            StayAway(1);
            paused.SendLog();
        }
        // A loading time with a pause in it is not sent, so the silence proves that the pause got
        // through.
        Assert.Empty(events.Of("Loadingtime"));
    }

    [Fact]
    public void Loading_is_reported_once_with_the_runs_of_all_time_and_of_the_day()
    {
        // Two runs on one day and one a day later: the third is the third of all but the first of
        // its day, 86400 seconds after the one before.
        foreach (var days in new[] { 0, 0, 1 })
        {
            Time.Advance(days * 24 * 3600);
            using var logger = new LoadingTimeLogger();
            logger.SendLog();
            logger.SendLog();
        }
        Assert.Equal(["1|1|0", "2|2|0", "3|1|86400"], Lines("Loadingtime"));
    }

    [Fact]
    public void Screens_and_levels_report_their_frame_rates()
    {
        LedgerwickStage.SetStageName("A");
        var (screen, level) = (new PerformanceInfoLogger("play"), new PerformanceInfoPlayLogger());
        level.AddMoveCount(3);
        // 160 frames of 0.25 seconds are 40 seconds at 4 frames a second. The level ends at frame
        // 100, after 25 seconds, so it reports at 10 and 20 seconds and not at 30.
        for (var frame = 1; frame <= 160; frame++)
        {
            Step(0.25f);
            if (frame == 100)
                level.Finish(PerformanceInfoPlayLogger.FinishReason.CLEAR);
        }
        screen.Leave();
        screen.Leave();
        Assert.Equal(
            ["movement|1|1|Enter|play||", "performance|1|10|A|3|4.00|NONE", "performance|1|20|A|3|4.00|NONE",
            "movement|1|1|Leave|play|40.00|4.00"],
            Lines("Performanceinfo"));
    }

    [Fact]
    public void The_funnel_is_silent_until_it_is_switched_on_and_beyond_its_limit()
    {
        // Sent before Initialize, so it is lost and not kept for later.
        FunnelLogHelper.SendLevelStart(1);
        FunnelLogHelper.Initialize(5);
        FunnelLogHelper.SendCmp(1);
        FunnelLogHelper.SendPopupStart("Shop", 5);
        FunnelLogHelper.SendLevelTutorialEnd(1, 2);
        // The limit of 5 is inclusive: the popup for level 5 is sent, this one for 6 is not.
        FunnelLogHelper.SendSessionStart(6);
        Assert.Equal(["cmp", "shop_start_5", "tutorial_end_1_2"], Lines("funnel_log"));
    }

    [Fact]
    public void The_economy_counts_hints_by_their_worth_and_coins_by_their_number()
    {
        // Supply is reported as negative and consumption as positive. Two hints count 19.8, which
        // is 9.9 each, while ten coins count just 10.
        EconomyLog.SendEconomyLog(EconomyLog.LOG_FROM.QUEST, EconomyLog.LOG_TYPE.SUPPLY, "coin", 10);
        EconomyLog.SendEconomyLog(EconomyLog.LOG_FROM.HINT, EconomyLog.LOG_TYPE.CONSUMPTION, "Hint", 2);
        Assert.Equal(["QUEST|coin|1|-10", "HINT|Hint|0|19.8"], Lines("Economy"));
    }

    [Fact]
    public void Coins_and_purchases_are_reported_by_transaction_with_level_and_balance()
    {
        this.StartStore();
        // One purchase makes two records with the same id: the product bought, and the 620 coins
        // it brings.
        LedgerwickLogger.SendLog(LedgerwickStatus.Buy, LedgerwickWhere.shop, "coin620", 1, 4.99f);
        var package = DataContainer.Data.currentPackage = DataContainer.Data.packages[1];
        DataContainer.Data.currentLevel = new() { num = 2 };
        // Takes the place of current_level in the record that follows.
        LedgerwickLogger.GetCurrentLevelPostfix = "playscene_3";
        LedgerwickLogger.SendLog(LedgerwickStatus.Use, LedgerwickWhere.current_level, "coin", 25, LedgerwickLogger.coinPrice);
        // Stays in the transaction of the record before it, hence the same number 1 below. The
        // legacy name is reported as "coin".
        LedgerwickLogger.SendLog(LedgerwickStatus.Earn, LedgerwickWhere.hint, "legacycoin", 1, 0, isNewTransaction: false);
        Assert.Equal([
            "0|Buy|shop|000_NORMAL/000_Novice/1@unknown|coin620|1|4.99||1",
            "0|Earn_iap|shop|000_NORMAL/000_Novice/1@unknown|coin|620|4.99|100|1",
            $"1|Use|playscene_3|000_NORMAL/001_{package.name}/3@unknown|coin|25|0.21|100|",
            $"1|Earn|hint|000_NORMAL/001_{package.name}/3@unknown|coin|1|0.00||",
        ], Transactions());
    }

    [Fact]
    public void Whole_transactions_take_worth_and_names_from_their_tables()
    {
        // The price "free" is no number, so the last log below ends in this error and adds no
        // record.
        ExpectError("Cannot Parse shopItemPriceString: shop, gift, free");
        this.StartStore();
        LedgerwickStage.SetStageName("A");
        // Gives the coins their worth: 620 * 0.01 = 6.20 and 25 * 0.01 = 0.25. The hint has no
        // value set and counts 0.00.
        CommonLogLedgerwickLogger.SetValue("coin", 0.01f);
        CommonLogLedgerwickLogger.SetAlias("coin", "gold");
        CommonLogLedgerwickLogger.SendIapLog(CommonLogLedgerwickWhere.IAP_WEEKEND, "coin620");
        // Set between the two logs, so only the exchange has "&s" behind its stage.
        LedgerwickStage.Session = "s";
        CommonLogLedgerwickLogger.ExchangeLog("shop", "coin", 25, "hint", 1);
        new LedgerwickTransactionLogger().SendBuyLog("shop", "gift", "free");
        Assert.Equal([
            "0|Buy|iap_weekend|A|coin620|1|4.99|0|1", "0|Earn_iap|iap_weekend|A|gold|620|6.20|100|1",
            "1|Use|shop|A&s|gold|25|0.25|100|0", "1|Earn|shop|A&s|hint|1|0.00|0|0",
        ], Transactions());
    }

    IEnumerable<string> Lines(string name) => events.Of(name).Select(values => string.Join('|', values));

    /// <summary>With a running number in place of each transaction's id.</summary>
    IEnumerable<string> Transactions()
    {
        var records = events.Of("Ledgerwick");
        // Numbered in the order in which the ids first appear, so records of one transaction share
        // a number.
        var ids = records.Select(values => values[0]).Distinct().ToList();
        return records.Select(values => $"{ids.IndexOf(values[0])}|{string.Join('|', values[1..])}");
    }

    sealed class BrokenLogger : ICommonLogger
    {
        public void OnApplicationPause(bool isPaused) => throw new IOException("broken");
    }
}
