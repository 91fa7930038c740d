/*
 * Checks the counters that turn play into events: thresholds, time windows, daily resets, play
 * time and conversion values. The small Counter at the end tries the rules of ActionEventBase
 * alone, while the other tests use the game's real counters after StartListening. Counters keep
 * their state in the preferences, so a test that plays an earlier run or version writes these
 * before it listens, and the setups read them. Time moves only as the test says.
 */
using Cellora.Analytics;
using static Cellora.Analytics.RemoteFetchInfo;

namespace Cellora.Game.Tests;

public sealed class CounterTests : AnalyticsTest
{
    const string ConfigKey = "ActionEventConfigDataSet";
    const string ThirdContinue = """[{"key":"AEO_CONT_CV30","cv30BoundaryValue":3}]""";
    const float Hour = 3600;

    /// <summary>
    /// The jump from 0 to 7 passes 1 and 5. The first row sends both, the second only the higher,
    /// the third neither, because it wants a threshold met exactly, as 10 is later.
    /// </summary>
    [Theory]
    [InlineData(true, true, "T_1 T_5 T_10")]
    [InlineData(false, true, "T_5 T_10")]
    [InlineData(false, false, "T_10")]
    public void A_step_over_thresholds_sends_all_the_highest_or_none(bool all, bool highest, string expected)
    {
        var events = RecordedEvents.Listen(ANALYTICS_TYPE.APPSFLYER);
        var counter = new Counter(ActionEventType.LT, all, highest);
        // The repeated 10 sends nothing again, and the lower 2 does not take the value back.
        Array.ForEach([7, 9, 10, 10, 2], counter.SetValue);
        Assert.Equal((expected, 10), (string.Join(' ', events.Names), counter.Value));
    }

    /// <summary>
    /// INST is a plain 24 hours. The others end at midnight: from noon, 12 hours remain of the
    /// first day, and 6 or 9 whole days follow.
    /// </summary>
    [Theory]
    [InlineData(ActionEventType.INST, 24)]
    [InlineData(ActionEventType.D7, 6 * 24 + 12)]
    [InlineData(ActionEventType.D10, 9 * 24 + 12)]
    internal void A_window_closes_so_many_hours_after_an_installation_at_noon(ActionEventType type, int hours)
    {
        var (events, counter) = (RecordedEvents.Listen(ANALYTICS_TYPE.APPSFLYER), new Counter(type));
        Profile.InstallTime = Clock.Now;
        Time.Advance(hours * Hour - 1);
        counter.SetValue(1);
        Time.Advance(1);
        // At the very second of the end the window is closed already, so threshold 5 is not sent.
        counter.SetValue(5);
        Assert.Equal(["T_1"], events.Names);
    }

    [Fact]
    public void A_daily_counter_begins_anew_after_midnight_once_however_many_have_passed()
    {
        var (counter, resets) = (new Counter(ActionEventType.DAILY), 0);
        counter.OnResetValue += (_, _) => resets++;
        ActionEventManager.SetActionEvent(counter);
        StartSetups();
        counter.SetValue(5);
        // From noon to eleven at night, so it is still the same day and the value stays.
        Time.Advance(11 * Hour);
        Pass(11);
        Assert.Equal(5, counter.Value);

        Time.Advance(3 * 24 * Hour);
        Pass(21);
        Assert.Equal((0, 1, 1), (counter.Value, counter.SentIndex, resets));
        // The new period starts at midnight of the present day, not at the hour the reset was
        // noticed or on a day that was skipped.
        Assert.Equal("2026-01-04 00:00:00", Preferences.GetText("PC_1_0_0_From"));
    }

    /// <summary>
    /// The one-shot conversion comes only within 24 hours; the plain count and its threshold at 1
    /// come in both rows.
    /// </summary>
    [Theory]
    [InlineData(0, "AEO_LEVEL_CV30: 1, AEO_LEVEL: 1, AEO_LEVEL_1: 1, AEO_LEVEL: 2")]
    [InlineData(24, "AEO_LEVEL: 1, AEO_LEVEL_1: 1, AEO_LEVEL: 2")]
    public void The_first_cleared_level_is_a_conversion_only_on_the_first_day(int hours, string expected)
    {
        var events = StartListening();
        Time.Advance(hours * Hour);
        ActionEventLogger.SendCompleteLevelLog();
        ActionEventLogger.SendCompleteLevelLog();
        Assert.Equal(expected, string.Join(", ", events.Lines));
    }

    [Fact]
    public void Thresholds_that_a_new_version_puts_below_the_last_one_sent_count_as_sent()
    {
        Preferences.Set("AEO_LEVEL_Value", 39);
        // The last threshold sent is stored by value as well as by index. The value decides:
        // nothing up to 30 is sent again, and the new total of 40 sends its own.
        Preferences.Set("AEO_LEVEL_SendValue", 30);
        Preferences.Set("AEO_LEVEL_SentIndex", 2);
        var events = StartListening();
        ActionEventLogger.SendCompleteLevelLog();
        Assert.Equal(["AEO_LEVEL_CV30", "AEO_LEVEL", "AEO_LEVEL_40"], events.Names);
    }

    [Fact]
    public void Money_counts_in_hundredths_bare_keys_are_sent_each_time_and_an_unknown_key_is_an_error()
    {
        ExpectError("not contains ActionEvent Key : AEO_NONE");
        var events = StartListening();
        var coins = (CoinPriceEvent)ActionEventManager.GetActionEvent("AEO_GETC")!;
        // Fractions of a hundredth are dropped: 1.995 counts as 199. With 3.01 more it is 500,
        // which meets the threshold.
        coins.AddPrice(1.995f);
        coins.AddPrice(3.01f);
        Array.ForEach(["AEO_500_COINS_PURCHASE", "AEO_500_COINS_PURCHASE", "AEO_NONE"], ActionEventLogger.SendAEOEventLog);
        Assert.Equal(
            ["AEO_GETC: 199", "AEO_GETC_CV30: 1", "AEO_GETC: 500", "AEO_GETC_500: 1", "AEO_500_COINS_PURCHASE: 1",
            "AEO_500_COINS_PURCHASE: 1"],
            events.Lines);
    }

    [Fact]
    public void Play_time_adds_up_over_sessions_without_the_time_between_them()
    {
        var events = StartListening();
        PlayFor(590);
        StayAway(Hour);
        // One huge frame without a pause must not count as an hour of play.
        Step(Hour); // the computer sleeps, and tells nobody
        PlayFor(0);
        Assert.Equal("AEO_SKAN_9", events.Names.Last(name => name.Contains("SKAN") || name.Contains("PTIME")));

        events.Events.Clear();
        // Brings the total from just over 590 to past 600 seconds, which is the tenth minute.
        PlayFor(10);
        Assert.Equal(["AEO_SKAN_10", "AEO_PTIME_CV30", "AEO_PTIME", "AEO_PTIME_10"], events.Names);

        events.Events.Clear();
        // A day later the conversion values have ended, however long the player goes on.
        StayAway(24 * Hour);
        PlayFor(300);
        Assert.DoesNotContain(events.Names, name => name.Contains("SKAN"));
    }

    [Fact]
    public void Conversion_values_grow_ever_more_slowly()
    {
        // One value a minute up to 11, then ever longer steps: 130 minutes give 37, 540 give 52.
        // The last, 63, is the highest a six-bit conversion value can hold.
        int[] minutes = [0, 10, 11, 13, 14, 15, 18, 25, 26, 61, 130, 540, 1399, 1400, 1539];
        Assert.Equal([0, 10, 11, 12, 13, 14, 16, 19, 20, 29, 37, 52, 61, 62, 63],
            minutes.Select(m => ConversionValue.GetPlayConversionValue(m * 60)));
    }

    /// <summary>
    /// Counting up from the lowest integer one by one would take billions of steps, so such a start
    /// must be skipped: two minutes then give two reports, and none after the highest.
    /// </summary>
    [Theory]
    [InlineData(int.MaxValue, 0)]
    [InlineData(int.MinValue, 2)]
    public void A_stored_value_that_is_none_does_not_keep_the_game_counting(int stored, int reports)
    {
        Preferences.Set("AEO_SKAN_Value", stored);
        var events = StartListening();
        PlayFor(120);
        Assert.Equal(reports, events.Names.Count(static name => name.Contains("SKAN")));
    }

    [Fact]
    public void Without_counters_the_values_are_reported_from_zero()
    {
        var events = RecordedEvents.Listen();
        // Started alone, without the setups that would create the counters.
        Skan.Begin();
        PlayFor(120);
        Assert.Equal(["AEO_SKAN_0", "AEO_SKAN_1", "AEO_SKAN_2"], events.Names);
        // The preference holds the value to be sent next, one more than the last report.
        Assert.Equal(3, Preferences.GetInt("ConversionValue"));
    }

    /// <summary>
    /// The boundary is 1 unless a readable setting says 3. A successful answer counts even when it
    /// is empty or unreadable, and the stored one is then not used. Only a failed fetch falls back
    /// on the stored one, and a pending one uses neither.
    /// </summary>
    [Theory]
    [InlineData(FetchStatus.Success, ThirdContinue, "[]", 3)]
    [InlineData(FetchStatus.Success, null, ThirdContinue, 1)]
    [InlineData(FetchStatus.Success, """{"key":1}""", "[]", 1)]
    [InlineData(FetchStatus.Failure, "[]", ThirdContinue, 3)]
    [InlineData(FetchStatus.Failure, "[]", "words", 1)]
    [InlineData(FetchStatus.Pending, ThirdContinue, ThirdContinue, 1)]
    internal void The_boundary_of_a_one_shot_comes_from_the_server_or_its_last_answer(FetchStatus status, string? remote,
        string stored, int boundary)
    {
        AllowErrors("fail deserialize config");
        Preferences.Set(ConfigKey, stored);
        Mobile.FetchInfo = new(status);
        if (status == FetchStatus.Failure)
            Mobile.Fetch = Task.FromException(new IOException());
        if (remote != null)
            Mobile.ServerValues[ConfigKey] = remote;
        var events = StartListening();
        FirebaseInitializer.FinishCheck(isAvailable: true);

        for (var i = 0; i < 5; i++)
            ActionEventLogger.SendContinueCount();
        // The count sent right after the one-shot tells at which continue it fired.
        Assert.Equal($"AEO_CONT: {boundary}", events.Lines.SkipWhile(line => line != "AEO_CONT_CV30: 1").ElementAt(1));
        // An answer of the server is stored as it came, even one that can't be read, and a missing
        // one as an empty list. Without success the stored text is left alone.
        Assert.Equal(status == FetchStatus.Success ? remote ?? "[]" : stored, Preferences.GetText(ConfigKey));
    }

    /// <summary>
    /// Thresholds 1, 5 and 10 under the short key T; the two flags choose what a jump over several
    /// of them sends.
    /// </summary>
    sealed class Counter(ActionEventType type, bool all = true, bool highest = false) : ActionEventBase("T", 1, 5, 10)
    {
        public override ActionEventType Type => type;

        public override bool UseInterpolation => all;

        public override bool UseFitToAllowedPostfix => highest;
    }
}
