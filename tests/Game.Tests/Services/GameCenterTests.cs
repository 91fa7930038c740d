/*
 * Checks what reaches the platform's game service when the game reports events, achievements and
 * statistics. A scripted service notes the calls as text and can refuse the sign-in or a report,
 * or fail outright. Calls made through the reporters or straight on the client end in this one
 * list, which the tests compare whole, so an unwanted or repeated report is noticed.
 */
using Cellora.Services;

namespace Cellora.Game.Tests;

public sealed class GameCenterTests : GameTest
{
    readonly ScriptedGameService service;

    public GameCenterTests() => service = ScriptedGameService.Use();

    /// <summary>
    /// A new builder at each use, so no properties carry over from one case to the next.
    /// </summary>
    static GameStatsEvent.Builder Event => new("event");

    [Fact]
    public void An_event_is_built_up_to_each_limit_and_not_beyond()
    {
        // Each case is built with over at 0, just within the rule, and at 1, just beyond it. In
        // the fourth, the refused name "value" still spoils the event after a good property is
        // added. In the last, setting p0 again replaces it, so 20 properties remain 20.
        Func<int, GameStatsEvent.Builder>[] sized =
        [
            over => new(new('n', 50 + over)),
            over => Event.AddProperty(new('n', 50 + over), true),
            over => Event.AddProperty("text", new string('t', 1024 + over)),
            over => Event.AddProperty(over == 0 ? "Value" : "value", 1).AddProperty("later", 2),
            over => Enumerable.Range(0, 20 + over).Aggregate(Event,
                (builder, i) => builder.AddProperty($"p{i}", i)).AddProperty("p0", 1),
        ];
        Assert.All(sized, build => Assert.Equal((true, false), (build(0).Build() != null, build(1).Build() != null)));
        Assert.Equal(7L, Event.AddProperty("small", 7).Build()!.Properties["small"]);

        var fraction = new GameStatsEvent.Builder("progressUpdate").AddProperty("currentProgress", 0.5).Build();
        // The builder takes the 0.5, but the client refuses a fraction as currentProgress.
        Assert.Equal(GameStatsRecordResult.InvalidEvent, GameCenterClient.RecordGameStatsEvent(fraction));
    }

    [Fact]
    public void Thirty_events_wait_for_the_sign_in_and_leave_together()
    {
        (service.IsAuthenticated, service.Accepts) = (false, false);
        var results = Enumerable.Range(0, 31).Select(i => GameCenterClient.RecordGameStatsProgress(i)).ToList();
        // Events 0 to 29 fill the queue; the 31st is turned away and is missing from the batch
        // below.
        Assert.Equal([GameStatsRecordResult.QueuedUntilAuthenticated, GameStatsRecordResult.QueueFull], results[29..]);
        GameCenterClient.Authenticate();
        Assert.Empty(service.Calls);

        service.Accepts = true;
        // Opening the screen signs in first, and the waiting events leave as one call before the
        // screen is shown.
        GameCenterClient.ShowAchievements();
        Assert.Equal([string.Join(',', Enumerable.Range(0, 30).Select(i => $"currentProgress={i}")), "screen"], service.Calls);
    }

    [Fact]
    public void An_event_of_another_thread_is_recorded_on_the_main_one_and_a_broken_service_fails_nobody()
    {
        Assert.Equal(GameStatsRecordResult.QueuedToMainThread, OnOtherThread(() => GameCenterClient.RecordGameStatsProgress(4)));
        Assert.Empty(service.Calls);
        Step();
        Assert.Equal(["currentProgress=4"], service.Calls);

        service.IsBroken = true;
        Assert.Equal(GameStatsRecordResult.FailedToRecord, GameCenterClient.RecordGameStatsProgress(5));
    }

    /// <summary>
    /// Keys are found whatever their case, and of novice and Novice the first in the settings
    /// counts. A progress above 100, NaN, a blank id and an unknown key are answered with false and
    /// not sent.
    /// </summary>
    [Theory]
    [InlineData("NOVICE", 100, true)]
    [InlineData("novice", 100.5, false)]
    [InlineData("novice", double.NaN, false)]
    [InlineData("adept", 100, false)]
    [InlineData("unknown", 100, false)]
    public void Only_a_sound_report_of_a_known_achievement_reaches_the_service(string key, double progress, bool isSent)
    {
        using var settings = ShipAchievements();
        List<bool> answers = [];
        GameCenterClient.ReportAchievementProgress(key, progress, answers.Add);
        Assert.Equal([isSent], answers);
        Assert.Equal(isSent ? ["first 100"] : [], service.Calls);
    }

    [Fact]
    public void A_rank_is_offered_until_the_service_takes_it()
    {
        using var settings = ShipAchievements();
        GameCenterAchievementReporter.SaveClearCount(3);
        service.Accepts = false;
        GameCenterAchievementReporter.ReportLevelClear();
        GameCenterAchievementReporter.ReportLevelClear();
        Assert.Equal(["first 100"], service.Calls);

        service.Accepts = true;
        GameCenterAchievementReporter.SyncAchievements();
        Pass(15.2f);
        GameCenterAchievementReporter.SaveClearCount(49);
        GameCenterAchievementReporter.ReportLevelClear();
        GameCenterAchievementReporter.ReportLevelClear();
        // The refused rank is offered a second time and, once taken, not again. The clear that
        // makes 50 brings the last one.
        Assert.Equal(["first 100", "first 100", "last 100"], service.Calls);
        // 49 and two clears would make 51; the count stops at 50.
        Assert.Equal(50, GameCenterAchievementReporter.LoadClearCount());
    }

    [Fact]
    public void A_streak_ends_with_a_failed_main_level_and_the_days_count_at_midnight()
    {
        GameStatsReporter.ReportMainLevelClear();
        GameStatsReporter.ReportPuzzleFail(isMainLevel: false);
        GameStatsReporter.ReportMainLevelClear();
        GameStatsReporter.ReportPuzzleFail(isMainLevel: true);
        // A whole day passes midnight whatever time it starts from, so the daily count begins at 1
        // again.
        Time.Advance(24 * 3600);
        GameStatsReporter.ReportMainLevelClear();
        Assert.Equal(
            ["clear_straight=1", "daily_clear_max=1", "puzzle_fail=1", "clear_straight=2", "daily_clear_max=2", "puzzle_fail=1",
                "clear_straight=1", "daily_clear_max=1"],
            service.Calls);
    }

    [Fact]
    public void Board_and_catalogue_are_reported()
    {
        StartSetups();
        BoardEvents.RaiseItemUsed();
        BoardEvents.RaiseRetried();
        var packages = DataContainer.Data.packages;
        packages.First(package => package.isDaily).levels[0].record.isClear = true;
        packages.First(package => !package.isDaily).levels[0].record.isClear = true;
        GameStatsReporter.SyncProgress();
        // One daily level and one other are cleared, and both count towards the 2.
        Assert.Equal(["use_item=1", "puzzle_retry=1", "currentProgress=2"], service.Calls);
    }

    [Fact]
    public void A_desktop_counts_and_complains_of_nothing()
    {
        PlatformContext.ConfigurationTable.storeType = StoreType.LinuxStandAlone;
        GameCenterAchievementReporter.SaveClearCount(4);
        GameCenterClient.Authenticate();
        GameCenterAchievementReporter.ReportLevelClear();
        GameStatsReporter.ReportMainLevelClear();
        Assert.False(Preferences.Has("GC_ACHIEVEMENT_REPORTED_novice"));
        Assert.Empty(service.Calls);
        Assert.Empty(Warnings);
    }

    /// <summary>
    /// The twin key, the null entry and the blank id are there to be passed over. The caller
    /// disposes the folder.
    /// </summary>
    static ResourceFolder ShipAchievements() => new((GameCenterSettings.ResourcePath + ".json", """
        [{"Key":"novice","GooglePlayId":"first"},{"Key":"Novice","GooglePlayId":"twin"},null,
         {"Key":"adept","GooglePlayId":" "},{"Key":"legend","GooglePlayId":"last"}]
        """));
}
