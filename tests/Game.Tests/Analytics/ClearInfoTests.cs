/*
 * Follows the result record of a level from its start to the one "Clearinfo" event it may send. A
 * level that ends reports at once; one that is paused is saved in the preferences, and the next
 * logger created reports and removes it. The tests go through ClearInfoLogHelper, which keeps the
 * current level, or use ClearInfoLogger directly. The constructor runs the setups and starts
 * recording, so it hears everything a test causes.
 */
using Cellora.Analytics;

namespace Cellora.Game.Tests;

public sealed class ClearInfoTests : AnalyticsTest
{
    /// <summary>
    /// In order: the saved record, the start and the end of a level. The tests reach for them by
    /// index.
    /// </summary>
    static readonly string[] keys = ["ClearInfoLogger_SaveKey", "ClearInfoMaker_SaveStartLogKey", "ClearInfoMaker_SaveEndLogKey"];

    readonly RecordedEvents events;

    public ClearInfoTests() => events = StartListening();

    IEnumerable<string> Results => events.Of("Clearinfo").Select(values => string.Join('|', values));

    /// <summary>
    /// Row one: 7 of 8 is 0.88, 8 - 7 = 1 move is left, and 8 + 2 from continuing - 1 = 9 are used.
    /// In row two 9 of 8 gives 1.12, the moves left stop at 0 instead of -1, and a lost level has
    /// score 0. Zero of zero gives 0.00.
    /// </summary>
    [Theory]
    [InlineData(true, 7, 8, "1|0.25|A|-1_1|0.88|8_2_9_1||1||900|MASTER|5|||")]
    [InlineData(false, 9, 8, "0|0.25|A|-1_0|1.12|8_2_10_0||1||0|MASTER|5|||")]
    [InlineData(true, 0, 0, "1|0.25|A|-1_1|0.00|8_2_10_0||1||900|MASTER|5|||")]
    public void A_level_reports_its_result_once(bool isCleared, int moves, int blocks, string expected)
    {
        ClearInfoLogHelper.OnStartGame("A", 5, 8, isFirstPlay: true);
        StayAway(60);
        ClearInfoLogHelper.OnContinueGame(2);
        // The only time that counts: the minute away before it is missing from the 0.25 in the
        // result.
        Step(0.25f);
        ClearInfoLogHelper.OnEndGame(isCleared, moves, blocks, 900);
        ClearInfoLogHelper.OnEndGame(isCleared, moves, blocks, 900);
        // A pause after the end must not save the finished level again.
        App.SetPaused(true);
        Assert.Equal([expected], Results);
        Assert.DoesNotContain(keys, Preferences.Has);
    }

    [Fact]
    public void A_level_that_was_left_with_the_game_is_reported_when_the_next_begins()
    {
        ClearInfoLogHelper.OnStartGame("A", 5, 0, isFirstPlay: false);
        Step(0.25f);
        // Hands over the state of the level; the pause that follows must find it to save it.
        ClearInfoLogHelper.OnApplicationPause(1, 4, 30, 3);
        App.SetPaused(true);
        Assert.Equal("""{"winInfo":-1,"currentStar":0,"leftMove":1""" +
            ""","finishMissionInfos":[{"Name":"restPiece","Count":3}],"endScore":30,"playEnd":0.25}""",
            Preferences.GetText(keys[2]));

        // The stage has another name by now, so the "A" in the report has to come from the saved
        // record.
        LedgerwickStage.SetStageName("other");
        ClearInfoLogHelper.OnStartGame("B", 5, 0, isFirstPlay: false);
        Assert.Equal(["-1|0.25|A|-1_0|0.25|0_0_-1_1||0||30|MASTER|5|||"], Results);
        Assert.DoesNotContain(keys, Preferences.Has);
    }

    [Fact]
    public void A_level_that_another_has_replaced_saves_no_result_later()
    {
        ClearInfoLogHelper.OnStartGame("A", 5, 0, isFirstPlay: false);
        ClearInfoLogHelper.OnStartGame("B", 5, 0, isFirstPlay: false);
        ClearInfoLogHelper.OnEndGame(true, 4, 4, 1);
        // If the logger of the first level still listened, this pause would save its unfinished
        // record.
        App.SetPaused(true);
        Assert.False(ClearInfoDataSerializer.HasSavedLog());
    }

    [Fact]
    public void A_saved_record_takes_no_part_of_an_earlier_one_and_an_unreadable_one_is_dropped()
    {
        Preferences.Set(keys[1], """{"givenMove":9}""");
        // The fresh logger saves over the old start record; the report shows 0 given moves, not 9.
        // Creating the next logger is enough to send it.
        new ClearInfoLogger().OnApplicationPause(true);
        _ = new ClearInfoLogger();
        Assert.Equal(["-1|0.00||-1_0||0_0_0_0|NULL|0||0|||||"], Results);

        Preferences.Set(keys[0], "{ broken");
        _ = new ClearInfoLogger();
        Assert.Single(Results);
        Assert.False(ClearInfoDataSerializer.HasSavedLog());
    }

    [Theory]
    [InlineData(99)]
    [InlineData(100)]
    public void Lists_that_are_too_long_follow_in_pieces_and_missions_are_cut(int length)
    {
        this.StartStore();
        LedgerwickStage.SetStageName("A");
        var (logger, used) = (new ClearInfoLogger(), new string('u', length));
        // The mission text is cut at 99 characters: "gem_5_1/" takes 8 and leaves 91 for the
        // second name.
        logger.StartProcessWith(2, false, 0, [new("gem", 5), new(used, 1)]);
        logger.AddUsedItem(used);
        logger.AddInventoryItem("coin");
        logger.AddInventoryItem("coin");
        logger.FinishProcessWith(WinInfo.WIN, 3, 0, [new("", 1), new("", 0)], 0);

        var (result, follows) = (Assert.Single(events.Of("Clearinfo")), length > 99);
        Assert.Equal(("2_3", "gem_5_1/" + used[..91]), (result[3], result[6]));
        // At 99 characters the lists stay in the event. At 100 both fields say "next", and each
        // list follows in its own event, cut after 99 characters. The coin, added twice, is listed
        // once.
        Assert.Equal(follows ? ["next", "next"] : [used, "coin_100"], result[12..14]);
        Assert.Equal(follows ? [$"Clearinfo_usedItems: A|{used[..99]}|u", "Clearinfo_inventoryItems: A|coin_100"] : [],
            events.Lines.Where(line => line.Contains("Clearinfo_")));
    }
}
