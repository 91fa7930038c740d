/*
 * Starts the whole game, plays it by clicks and moves, and compares what three services receive.
 * The constructor installs the scripted services and addresses before anything starts, and
 * StartToTitle then brings each test to the title page. Records for the log service are read from
 * web requests by AssertLogged, which first lets the queue empty, while the mobile and attribution
 * services keep lists of their own. The player starts with 100 coins, on which the balances in the
 * expected records rest.
 */
using System.IO.Enumeration;
using System.Web;
using Cellora.Account;
using Cellora.Analytics;
using Cellora.Flow;
using Cellora.Net;

namespace Cellora.Game.Tests;

/// <summary>What the three services get from the whole game, through its own senders, while somebody plays it.</summary>
public sealed class ReportsInGameTests : GameTest
{
    const string LogService = "https://log.test";
    const string Stage = "000_NORMAL/000_Novice/1@Cellora";

    readonly ScriptedMobileAnalytics mobile = new();
    readonly ScriptedAttribution attribution = new();

    public ReportsInGameTests()
    {
        (IMobileAnalytics.Current, IAttribution.Current) = (mobile, attribution);
        var settings = PlatformContext.ConfigurationTable;
        (settings.storeType, settings.fastlog_address, settings.time_address) = (StoreType.GoogleStore, LogService, LogService);
        Web.Answer(LogService, "");
        // Time requests go to the same address as the records but need a readable time in answer,
        // because no record leaves until the server time is valid.
        Web.Answer("/api/time.php", "20260512100000");
        Time.Set(Tour.Departure);
        Platform.IsTOSAgreed = true;
    }

    IEnumerable<string> MobileEvents => mobile.Events.Select(static sent => sent.Name);

    IEnumerable<string> AttributedEvents => attribution.Events.Select(static sent => sent.Name);

    [Fact]
    public void A_start_on_the_second_day_is_told_with_its_times_and_closing_ends_the_session()
    {
        // Read for its effect: it fixes the install time now, so that the start one and a half
        // days later falls on the second day.
        _ = Profile.InstallTime;
        Time.Advance(TimeSpan.FromDays(1.5).TotalSeconds);
        StartToTitle();

        AssertLogged(
            "BootTime: *", "LoadCompleteTime: *|IN", "LoadCompleteTime: *|OUT", "IAPHelper_Initialized: success", "d1: 1");
        Assert.Equal(["af_d1"], AttributedEvents);
        Assert.Contains("property af_id=af-1", mobile.Calls);

        App.End();
        // The ampersand ends the name, so events whose names merely begin with "session" are not
        // counted.
        Assert.Single(Web.SentTo("event=session&"));
        Assert.Equal(["event AEO_SESS", "close"], mobile.Calls[^2..]);
    }

    [Fact]
    public void A_level_is_told_from_its_start_over_a_hint_and_a_pause_to_its_result()
    {
        StartToTitle();
        var board = this.OpenLevel().Board;
        Pass(1.5f);
        Click("hint");
        Pass(1);
        this.WasteMove(board);
        App.SetPaused(true);
        // Pausing in mid-level has to save the unfinished result, with the mission that is still
        // open, in case the game never comes back.
        Assert.Equal("restPiece", ClearInfoDataSerializer.LoadSavedLog()?.OnFinish?.finishMissionInfos?.Single().Name);
        App.SetPaused(false);
        this.Solve(board);
        StepUntil(static () => Sight.Shows("Next"));
        Pass(1);
        Click("Next");

        // The hint costs 25 of the 100 coins, hence the balance of 75. The hint itself is recorded
        // twice, as gained and as used.
        AssertLogged(
            $"Ledgerwick_Use: coin|25|75|{Stage}|hint|0.0082", "AEO_USEC: 20", "Economy: HINT|coin|0|-25",
            $"Ledgerwick: *|Use|playscene_basic_novice|{Stage}|coin|25|0.21|75|", "Ledgerwick: *|Earn|*|hint|1|0.21|*",
            "Ledgerwick: *|Use|*|hint|1|0.21|*", "playTime: Novice|0|*", "AEO_LEVEL: 1", $"LevelQuality: {Stage}|1|*|Novice",
            $"Clearinfo: 1|*|{Stage}|-1_1|*|MASTER|*");
        // These have to be present among the mobile events, in whatever order or number.
        Assert.All(
            ["level_start", "StartStage", "spend_virtual_currency", "AEO_LEVEL_CV30", "level_end", "EndStage"],
            name => Assert.Contains(name, MobileEvents));
        Assert.Contains("AEO_LEVEL_1", AttributedEvents);
    }

    [Theory]
    [InlineData("Take it", true)]
    [InlineData("Cancel", false)]
    public void Coins_from_the_shop_are_told_as_a_purchase_once_they_are_paid(string answer, bool isPaid)
    {
        StartToTitle();
        var facts = new List<string>();
        // Has to listen before the purchase, since the fact is announced while it takes place.
        SupportFacts.Found += (key, value) => facts.Add($"{key}={value}");
        Click("coinBar");
        Pass(1);
        Click("buy");
        Pass(1);
        Click(answer);

        // The attempt is told whichever button is clicked; all that follows depends on the
        // payment.
        AssertLogged("purchase: try|coin120|initial|0.99");
        Assert.Equal(isPaid, AttributedEvents.Contains("AEO_PURCHASE_99"));
        Assert.Equal(isPaid, mobile.Calls.Contains("property total_purchase_count=1"));
        Assert.Equal(isPaid, facts.Contains("pemba_pu=true"));
        // A paid coin120 lifts the balance from 100 to 220.
        if (isPaid)
            AssertLogged(
                "Ledgerwick_Buy: coin|120|220|initial|iap|*", "AEO_GETC: 98", "AEO_PURCHASE: 99",
                "Ledgerwick: *|Buy|*|coin120|1|0.99||1", "Ledgerwick: *|Earn_iap|*|coin|120|0.99|220|1");
    }

    [Fact]
    public void A_gift_of_the_control_centre_reaches_its_popup_and_is_told_when_it_is_taken()
    {
        PlatformContext.ConfigurationTable.control_address = "https://control.test";
        Web.Answer("control.test", Encryptor.Encrypt(
            """{"userLv":1024,"message":[{"idx":"7","title":"Hi","desc":"Thanks","item":"coin30","amount":"1"}]}""")!);
        StartToTitle();
        // The popup must also have come to rest before the click on its button.
        StepUntil(static () => PopupManager.CurrentPopup?.GetName() == "PushGiftPopup" && !PopupManager.IsChanging);
        Pass(1);
        Click("OK");

        // The item coin30 is told as 30 coins, which makes a balance of 130, and the message
        // counts as used from then on.
        AssertLogged("Ledgerwick: *|Earn|notification|*|coin|30|0.25|130|");
        Assert.True(ControlCenter.IsUsed(new() { idx = "7" }));
    }

    /// <summary>
    /// Marks the tutorial as seen and the version as known before the game runs on, so that the
    /// start is not that of a new player.
    /// </summary>
    void StartToTitle()
    {
        StartWholeGame();
        DataContainer.Data.tutorialdata.SaveMarked("test", static shown => shown.isFirst = false);
        DataContainer.Data.options.SaveMarked("test", static options => options.currentVersion = Profile.CurrentVersion);
        while (SceneBridge.CurrentSceneName() != Director.TitlePage || SceneBridge.IsChanging)
        {
            // Fails the test when the title page does not come within a minute of game time, where
            // the loop would otherwise run forever.
            Assert.InRange(Clock.Time, 0, 60);
            Step(0.2f);
        }
        Pass(0.5f);
    }

    /// <summary>Lets the batches leave. Each of these ("event: v1|v2", a star for any text) has to be there once.</summary>
    void AssertLogged(params string[] patterns)
    {
        // Records leave in batches, so they need time. A later call reads all requests again,
        // including those matched before.
        Pass(5);
        // Rebuilds each record as its event name and the values from v1 onwards, leaving out the
        // common fields in front of them.
        var records = Web.SentTo("?event=").Select(static request => HttpUtility.ParseQueryString(request.Address!.Query))
            .Select(static fields => $"{fields["event"]}: "
                + string.Join('|', fields.AllKeys.SkipWhile(static key => key != "v1").Select(key => fields[key])))
            .ToList();
        // Two matches fail as surely as none, so a pattern must be narrow enough to fit a single
        // record. The message lists everything that was sent.
        Assert.All(patterns, pattern => Assert.True(
            records.Count(record => FileSystemName.MatchesSimpleExpression(pattern, record, ignoreCase: false)) == 1,
            string.Join('\n', records)));
    }
}
