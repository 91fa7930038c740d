namespace Cellora.Game.Tests;

public class ScheduleTests : GameTest
{
    const double Day = 24 * 3600;

    public ScheduleTests() => Time.Set(new(2030, 5, 5, 20, 0, 0, TimeSpan.Zero));

    [Theory]
    [InlineData(null, 8, 0)]
    [InlineData("2030-05-05 00:10:00", 8, 0)]
    [InlineData("2030-05-04 23:00:00", 8, 5)]
    [InlineData("2030-05-04 23:00:00", 1, 5)]
    public void A_feature_comes_at_once_to_new_players_and_to_others_on_their_day(string? installed, int laterSpread, int days)
    {
        IDeviceFacts.Link.Replace(new DeviceAB());
        if (installed != null)
            Preferences.Set("installed", installed);

        var waited = 0;
        for (; waited < 9 && !IncrementalUpdate.IsActive("feature", waited == 0 ? 7 : laterSpread); waited++)
            Time.Advance(Day);

        Assert.Equal(days, waited);
    }

    [Theory]
    [InlineData(2, 1, false, false, 3)]
    [InlineData(2, 3, false, false, 5)]
    [InlineData(2, 30, true, false, 3)]
    [InlineData(7, 2, false, false, -1)]
    [InlineData(7, 2, false, true, 1)]
    [InlineData(7, 1, true, false, -1)]
    [InlineData(7, 1, true, true, 1)]
    public void The_reward_day_follows_its_rule(int taken, int daysAway, bool progressive, bool repeats, int day)
    {
        (CorvaneDailyReward.isProgressive, CorvaneDailyReward.isRepeatDailyReward) = (progressive, repeats);
        for (var i = 0; i < taken; i++)
        {
            CorvaneDailyReward.MarkTodayReward();
            Time.Advance(Day + 1);
        }
        Time.Advance((daysAway - 1) * Day);

        Assert.Equal(day, CorvaneDailyReward.GetRewardDay());
        Assert.Equal(day != 1, CorvaneDailyReward.HasReceivedReward(2));
    }

    [Fact]
    public void After_midnight_a_reward_is_due_by_the_calendar_but_not_by_the_hours()
    {
        CorvaneDailyReward.MarkTodayReward();
        Time.Advance(-3600); // summer has ended
        Assert.False(CorvaneDailyReward.IsRewardDay());
        Time.Advance(3600 + Day / 2);

        Assert.Equal("2030/05/05 20:00:00", Preferences.GetText("CorvaneDailyRewardDateTime"));
        Assert.False(CorvaneDailyReward.IsRewardDay());
        CorvaneDailyReward.timeType = CorvaneDailyReward.TIME_TYPE.DAY_1;
        Assert.Equal((true, 2), (CorvaneDailyReward.IsRewardDay(), CorvaneDailyReward.GetRewardDay()));
        Time.Set(new(2030, 5, 4, 20, 0, 0, TimeSpan.Zero));
        Assert.True(CorvaneDailyReward.IsRewardDay());
        CorvaneDailyReward.timeType = CorvaneDailyReward.TIME_TYPE.HOUR_24;
        Time.Set(new(2029, 5, 5, 20, 0, 0, TimeSpan.Zero)); // the clock was a year ahead
        Assert.Equal((true, 2), (CorvaneDailyReward.IsRewardDay(), CorvaneDailyReward.GetRewardDay()));
    }

    [Fact]
    public void A_reward_is_due_after_a_whole_day_and_without_marks_the_calendar_counts_from_minus_one()
    {
        Assert.Equal((true, 1), (CorvaneDailyReward.IsRewardDay(), CorvaneDailyReward.GetProgressiveTypeRewardDay()));
        CorvaneDailyReward.MarkTodayReward();
        Time.Advance(Day);
        Assert.False(CorvaneDailyReward.IsRewardDay());

        Time.Advance(2 * Day);
        CorvaneDailyReward.ResetRewardDays();
        Assert.Equal(2, CorvaneDailyReward.GetRewardDay());
    }

    [Fact]
    public void An_unreadable_install_date_keeps_a_feature_off_and_undecided()
    {
        IDeviceFacts.Link.Replace(new DeviceAB());
        Preferences.Set("installed", "once");
        ExpectError("once");
        Assert.Equal((false, false), (IncrementalUpdate.IsActive("feature", 1), Preferences.Has("feature")));

        Preferences.Set("installed", "2020-01-01 00:00:00");
        Assert.True(IncrementalUpdate.IsActive("feature", 1));
    }

    [Fact]
    public void A_countdown_of_an_earlier_run_is_a_new_object_each_time()
    {
        Preferences.Set("x", new UtilityTimer(Clock.Now.AddSeconds(307.5)).DestTimeString);
        var timer = UtilityTimerManager.GetTimer("x")!;

        Assert.Equal((Clock.Now.AddSeconds(307), "5m 7s"), (timer.DestTime, timer.DisplayByFormat("{1}m {2}s")));
        Assert.NotSame(timer, UtilityTimerManager.GetTimer("x"));
    }

    [Fact]
    public void A_failing_condition_does_not_hold_up_the_others()
    {
        var (owner, heard, flag) = (Scenes.Add(new SceneObject()), "", false);
        ExpectError("bad action");
        ExpectError("bad question");
        Assert.Null(ReactiveVane.Instance.Add());
        ReactiveVane.Instance.Add(
            new BoolFunctionCondition(owner, () => true, () => false, () => heard += "always "),
            new EndlessBoolObserverCondition(owner, true, () => flag, () => heard += "short-lived "),
            new SimpleBoolObserverCondition(owner, false, () => flag, () => heard += "turned "),
            new TimeCondition(owner, 0, () => throw new InvalidOperationException("bad action")),
            new SimpleBoolFunctionCondition(owner, () => throw new InvalidOperationException("bad question"), () => heard += "?"));

        ReactiveVane.Instance.UpdateAllTasks();
        flag = true;
        ReactiveVane.Instance.UpdateAllTasks();

        Assert.Equal("short-lived always turned always ", heard);
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(10, "10")]
    [InlineData(11, "10 1")]
    [InlineData(21, "10 10 1")]
    public void A_summary_has_ten_laps_to_a_line(int laps, string lines)
    {
        using var tracker = new TimeTracker("laps");
        for (var i = 0; i < laps; i++)
            tracker.CheckPoint("lap");

        var summary = tracker.ExportDebugLog()!.Split('\n').Skip(1).TakeWhile(line => line != "");
        Assert.Equal(lines, string.Join(' ', summary.Select(line => line.Split('|').Length)));
        Assert.Equal(Math.Min(laps, 15), tracker.ExportVantrelLog().First().Length);
    }

    [Theory]
    [InlineData(false, true, "Auto")]
    [InlineData(false, false, "")]
    [InlineData(true, false, "Auto Debug")]
    public void Trackers_report_at_their_end_to_whoever_listens(bool isDeveloper, bool isVerbose, string reported)
    {
        IDeviceFacts.Link.Replace(new DeviceAB { IsEnableCheat = isDeveloper });
        Debugger.SetCurrentLogLevel(isVerbose ? LogLevel.Verbose : LogLevel.Warning);
        TimeTracker[] trackers = [new AutoTimeTracker("Auto"), new DebugTimeTracker("Debug")];

        Array.ForEach(trackers, tracker => tracker.Dispose());

        Assert.Equal(reported, string.Join(' ', trackers.Select(tracker => tracker.Name).Where(name =>
            Console.Exists(line => line.Text.Contains($"[1] {name} :: End Process: 0ms", StringComparison.Ordinal)))));
        Assert.All(trackers, tracker => Assert.Equal(0, tracker.Count));
    }

    [Fact]
    public void A_replaced_tracker_runs_on_and_a_restart_keeps_the_checkpoints()
    {
        var holder = new TimeTrackerHolder();
        var (old, tracker) = (holder.StartTimeCheck("key")!, holder.StartTimeCheck("key")!);
        Time.Advance(2);
        holder.CheckTime("key", "before");
        holder.Restart("key");
        holder.CheckTime("key", "after");
        Assert.Equal(("", -2000L), (tracker.Name, tracker.LastElapsedTime));

        holder.Clear();
        Assert.Equal((0, 1, 2000L), (tracker.Count, old.Count, old.TotalElapsedTime));
    }

    [Fact]
    public void A_countdown_is_stored_and_runs_on_below_zero()
    {
        UtilityTimerManager.SetTimer("x", Clock.Now + new TimeSpan(1, 2, 3, 4));
        var timer = UtilityTimerManager.GetTimer("x")!;
        Assert.Equal("02:03:04", timer.Display);

        UtilityTimerManager.SetTimer("x", Clock.Now.AddSeconds(-90));
        Preferences.Set("earlier", Preferences.GetText("x")!);

        Assert.Equal(("00:-01:-30", true), (timer.Display, timer.IsDone));
        Assert.Equal(timer.DestTime, UtilityTimerManager.GetTimer("earlier")!.DestTime);
        Assert.Null(UtilityTimerManager.GetTimer("never"));
    }

    [Fact]
    public void Conditions_act_newest_first_and_end_as_their_kind_says()
    {
        var (owner, gone) = (Scenes.Add(new SceneObject()), Scenes.Add(new SceneObject()));
        var (heard, flag, once) = ("", true, true);
        Pass(3);
        var removed = new TimeCondition(owner, 0, () => heard += "removed ");
        ReactiveVane.Instance.Add(
            removed,
            new TimeCondition(gone, 0, () => heard += "gone "),
            new TimeCondition(owner, 2, () => heard += "time "),
            new EndlessBoolObserverCondition(owner, false, () => !flag, () => heard += "change "),
            new SimpleBoolObserverCondition(owner, true, () => flag, () => heard += "first "),
            new SimpleBoolFunctionCondition(owner, () => once, () => (heard, once) = (heard + "once ", false)),
            new BoolFunctionCondition(owner, null, null, () => ReactiveVane.Instance.DestroyItemForced(removed)));
        gone.Active = false;

        Step();
        (flag, once) = (false, true);
        Step();
        flag = true;
        Pass(1.8f);
        Assert.Equal("once first change change ", heard);
        Pass(0.5f);
        Assert.Equal("once first change change time ", heard);
    }

    [Fact]
    public void A_tracker_reports_its_laps()
    {
        var holder = new TimeTrackerHolder();
        holder.StartTimeCheck("Load", null);
        foreach (var (name, seconds) in new[] { ("A", 0.1201), ("B", 0.0301), ("C", 0.0051) })
        {
            Time.Advance(seconds);
            holder.CheckTime("Load", name);
        }
        var tracker = holder.EndTimeTracking("Load")!;
        Time.Advance(1);

        Assert.Equal("TimeTracker_Load\n 120 | 30 | 5 \n\n[Detailed]\n[1] A: 120ms\n[2] B: 30ms\n[3] C: 5ms\n",
            tracker.ExportDebugLog());
        Assert.Equal(155, tracker.TotalElapsedTime);
        Assert.Null(holder.Stop("Load"));
        for (var i = 0; i < 13; i++)
            tracker.CheckPoint("more");
        Assert.Equal([15, 1], tracker.ExportVantrelLog().Select(row => row.Length));
        Assert.Equal("", new DebugTimeTracker("quiet").ExportDebugLog());
    }

    [Fact]
    public void A_stall_is_told_once_with_the_highest_threshold_passed()
    {
        var stalls = new Stalls();
        ANRLoggingTimeTracker.listeners.Add(stalls);
        (int Took, int[] Thresholds)[] uses = [(400, [100, 5000, 300]), (1250, []), (2500, []), (2501, [])];

        foreach (var (took, thresholds) in uses)
        {
            using var tracker = ANRLoggingTimeTracker.Get("task", thresholds)!;
            Time.Advance((took + 0.5) / 1000);
            tracker.Dispose();
        }

        Assert.Equal([300, 1250, 2500], stalls);
    }

    sealed class Stalls : List<int>, IWarnEvent
    {
        public void OnWarn(string name, int milliseconds) => Add(milliseconds);
    }

    sealed class DeviceAB : IDeviceFacts
    {
        public string VID => "AB";

        public bool IsMusicPlaying => false;

        public bool IsEnableCheat { get; init; }
    }
}
