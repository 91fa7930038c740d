/*
 * Drives AnalyticsHelper, through which the game reports events, user properties, items and
 * stages, and compares what the registered senders receive. A RecordedEvents listener stands in
 * for the sender of its destination and must join before the event is logged, because earlier
 * events are not handed to it later. Events from other threads wait for the next Step, and those
 * at the end of a session on iOS wait in Preferences for the next start. Expected errors are
 * announced before the calls that cause them.
 */
using Cellora.Analytics;
using static Cellora.Analytics.ANALYTICS_TYPE;

namespace Cellora.Game.Tests;

public sealed class EntryPointTests : AnalyticsTest
{
    /// <summary>
    /// Holds a JSON list of events that could not be handed on at the end of a session; the next
    /// start logs them and deletes the entry.
    /// </summary>
    const string BackupKey = "R7NPlatform_BackupLogs_Objects";

    [Fact]
    public void Events_reach_the_senders_that_they_name_and_each_service_has_one()
    {
        // Logged before the recorders join: the call succeeds all the same, yet the event is
        // absent from their lines below.
        Assert.True(AnalyticsHelper.LogEvent("unheard"));
        var (attribution, log) = (RecordedEvents.Listen(APPSFLYER), RecordedEvents.Listen(SKERRY));
        // The destination is taken by the recorder above, so a second sender for it is refused.
        Assert.False(AnalyticsHelper.AddSender(new RecordedEvents(SKERRY)));

        AnalyticsHelper.LogEvent("usual", 0, "b");
        // A literal 0 also converts to an enum in C#, so this makes sure that it is taken as a
        // value and not as a destination.
        AnalyticsHelper.LogEvent("zero", 0);
        AnalyticsHelper.LogEvent("all", ALL, new Dictionary<string, string> { ["key"] = "c" });
        Assert.Equal(["usual: 0|b", "zero: 0", "all: c"], log.Lines);
        Assert.Equal(["all: c"], attribution.Lines);
    }

    [Fact]
    public void An_unsafe_name_is_mended_and_a_failing_sender_holds_up_no_other()
    {
        ExpectError("eventName must contain only alphanumeric or underscore, eventName : big win-2");
        ExpectError("AnalyticsManager.LogEvent:: sender.SKERRY failed. broken");
        ExpectError("eventParameters is null bare");
        AnalyticsHelper.AddSender(new BrokenSender());
        var events = RecordedEvents.Listen(FIREBASE);
        // Space and hyphen each become an underscore, and the result is still true although one
        // sender throws; only the missing parameters below make a call fail.
        Assert.True(AnalyticsHelper.LogEvent("big win-2"));
        Assert.False(AnalyticsHelper.LogEvent("bare", ALL, (EventParameters?)null));
        Assert.Equal(["big_win_2"], events.Names);
    }

    [Fact]
    public void Events_of_other_threads_arrive_in_the_next_frame_in_order_whoever_fails()
    {
        ExpectError("broken");
        AnalyticsHelper.AddSender(new BrokenSender());
        var events = RecordedEvents.Listen(FIREBASE);
        // Both calls return true before anything is delivered, so a sender that fails in the next
        // frame cannot change their result.
        Assert.True(OnOtherThread(() => AnalyticsHelper.LogEvent("first") && AnalyticsHelper.LogEvent("second")));
        Assert.Empty(events.Names);
        Step();
        Assert.Equal(["first", "second"], events.Names);
    }

    [Fact]
    public void Where_consent_is_needed_nothing_is_handed_on_before_it()
    {
        Fake.Country = "DE";
        var events = StartListening();
        // The property is stored under its mended name even without consent, but the recorder is
        // not told of it.
        AnalyticsHelper.SetUserProperty("my id", "7");
        Assert.False(AnalyticsHelper.LogEvent("early"));
        Assert.Equal("7", AnalyticsHelper.GetUserProperty("my_id"));

        // Agreeing is itself reported at once. The early event is lost and not made up for, so
        // this is the only line.
        Platform.IsTOSAgreed = true;
        Assert.Equal(["TOS_Agreed: True"], events.Lines);
        Assert.Equal([("agreed_tos", "True")], events.Properties);
    }

    [Fact]
    public void The_start_tells_who_plays_which_version()
    {
        StartPlatform();
        Profile.SetPrefix("b");
        string[] keys = ["vid", "iv", "it", "v"];
        Assert.Equal(["vendor", "1.2.3b", "2026-01-01+12%3a00%3a00+GMT", "1.2.3b"], keys.Select(AnalyticsHelper.GetUserProperty));
    }

    [Theory]
    [InlineData(true, "2|2")]
    [InlineData(false, "")]
    public void The_time_to_the_first_page_is_reported_unless_the_terms_came_between(bool hadAgreed, string expected)
    {
        Platform.IsTOSAgreed = hadAgreed;
        var events = StartListening();
        // If the terms were agreed to before the start, this changes nothing and the 2 seconds are
        // reported. Otherwise the agreement falls into the start and no time is reported at all.
        Platform.IsTOSAgreed = true;
        Time.Advance(2);
        GameSceneEvent.PublishOnDidEnter();
        GameSceneEvent.PublishOnDidEnter();
        Assert.Equal(expected, string.Join('|', events.Of("BootTime").SelectMany(values => values)));
    }

    [Fact]
    public void A_session_is_reported_and_counted_once_when_the_window_closes()
    {
        var events = StartListening();
        // Eight steps of 0.25 make exactly 2 seconds, the session time expected both in the event
        // and in the stored total.
        for (var i = 0; i < 8; i++)
            Step(0.25f);
        App.End();
        Assert.Equal(["2", "2", "100", "1E+09", "0"], Assert.Single(events.Of("session")));
        Assert.Equal((2f, 1), (Preferences.GetFloat("AccumSessionTime"), Profile.AccumSessionCount));
        Assert.Contains("AEO_SESS_1", events.Names);
        Assert.False(Preferences.Has(BackupKey));
    }

    [Fact]
    public void On_iOS_the_last_events_wait_for_the_next_start()
    {
        ApplicationUtil.PretendedSystem = "iOS";
        var events = StartListening();
        App.End();
        // Nothing may reach a sender at this point; the event is found in Preferences instead,
        // with zeros for a session in which no time has passed.
        Assert.Empty(events.Names);
        Assert.StartsWith("""[{"eventName":"session","analyticsType":3,"eventParamData":{"dict":{},"array":[0,0,""",
            Preferences.GetText(BackupKey));
    }

    /// <summary>
    /// An empty entry and one without parameters are skipped without harm to the next, whose named
    /// values come before the unnamed ones. Text that is no valid JSON yields no event, but is
    /// deleted too.
    /// </summary>
    [Theory]
    [InlineData("""[null,{"eventName":"none"},""" +
        """{"eventName":"kept","analyticsType":3,"eventParamData":{"dict":{"a":"x"},"array":[1.5]}}]""", "kept: x|1.5")]
    [InlineData("[{", "")]
    public void Kept_events_are_logged_again_and_deleted(string stored, string expected)
    {
        Preferences.Set(BackupKey, stored);
        Preferences.Set("R7NPlatform_BackupLogs_Dict", "old");
        var events = RecordedEvents.Listen();
        StartSetups();
        Assert.Equal(expected, string.Concat(events.Lines));
        Assert.False(Preferences.Has(BackupKey) || Preferences.Has("R7NPlatform_BackupLogs_Dict"));
    }

    [Fact]
    public void Items_are_reported_with_their_stage()
    {
        var events = RecordedEvents.Listen();
        // No stage is open yet, so the purchase is filed under "initial"; the use and the gain
        // after StartStageEvent carry "A".
        AnalyticsHelper.LogItemBuy("coin", 100, 350, "shop", 0.99f);
        AnalyticsHelper.StartStageEvent("A");
        AnalyticsHelper.LogItemUse("coin", 25, 325, "hint", 0.5f);
        AnalyticsHelper.LogItemEarn("hint", 1, 1, "quest", 0);
        Assert.Equal([
            "Ledgerwick_Buy: coin|100|350|initial|shop|0.99", "level_start: A",
            "spend_virtual_currency: coin|25", "Ledgerwick_Use: coin|25|325|A|hint|0.5",
            "earn_virtual_currency: hint|1", "Ledgerwick_Earn: hint|1|1|A|quest|0",
        ], events.Lines);
        // The amount was passed as a whole number but has to be a double here, since the mobile
        // sender passes on only doubles as numbers.
        Assert.Equal(25.0, events.Events[2].Parameters.dict["value"]);
    }

    [Fact]
    public void One_stage_is_open_at_a_time_and_the_first_levels_have_events_of_their_own()
    {
        ExpectError("loggingStageEvent is null");
        ExpectError("lastPlayedLevel is NOT equal to level");
        var events = RecordedEvents.Listen();
        Assert.True(AnalyticsHelper.StartStageEvent("A", 3));
        // Starting B while A is open returns false and logs no start, yet B takes the place of A:
        // the end that follows is logged as B.
        Assert.False(AnalyticsHelper.StartStageEvent("B", 5));
        Assert.True(AnalyticsHelper.EndStageEvent(true, level: 5));
        Assert.False(AnalyticsHelper.EndStageEvent(true, level: 5));
        AnalyticsHelper.StartStageEvent("C", 6);
        // The level differs from the 6 that was started, so the call fails and no level_end for C
        // appears. Level 6 has no enter event either, unlike level 3.
        Assert.False(AnalyticsHelper.EndStageEvent(true, level: 7));
        Assert.Equal(["enter_level3: 1", "level_start: A", "cleared_level5: 1", "level_end: B", "level_start: C"], events.Lines);
    }

    [Fact]
    public void A_deletion_tells_its_reason_in_parts_and_never_the_token()
    {
        var events = RecordedEvents.Listen();
        // 130 characters are spread over parts of 64, 64 and 2. A success leaves the three parts
        // empty, and its argument shows up nowhere.
        AnalyticsHelper.LogAccountDeleteFailed(new string('x', 130));
        AnalyticsHelper.LogAccountDeleteSucceed("secret");
        Assert.Equal([["fail", new('x', 64), new('x', 64), "xx"], ["success", "", "", ""]], events.Of("account_deletion"));
    }

    /// <summary>
    /// Occupies the SKERRY destination and throws on each event, so a recorder used beside it has
    /// to listen for another one.
    /// </summary>
    sealed class BrokenSender : IAnalyticsSender
    {
        public ANALYTICS_TYPE AnalyticsType => SKERRY;

        public void SendLog(string eventName, EventParameters eventParameters, ANALYTICS_TYPE type) =>
            throw new IOException("broken");
    }
}
