/*
 * Checks how the game's state becomes one text per key, how such texts are written back, and which
 * differences between two copies deserve a question. Tests change levels, wallet or preferences,
 * export them through ImprintaHelper, or import hand-written texts and look at what the game then
 * holds. Where levels are concerned, LoadAllContext comes after the import, so that the assertions
 * see what was stored. The conflict tests hand two copies straight to the resolver and need no
 * server.
 */
using Cellora.CloudSave;
using Cellora.Flow;

namespace Cellora.Game.Tests;

public sealed class SnapshotTests : StoreTest
{
    /// <summary>
    /// Deliberately stops before the value of dailyAheadCounts; a row appends the counts, the date
    /// and the closing brace.
    /// </summary>
    const string Alike = """{"coinCount":100,"dailyClearDates":[],"dailyAheadCounts":""";

    public SnapshotTests() => this.StartStore();

    /// <summary>
    /// Built anew at each use, so one read before a change and one after it can be compared.
    /// </summary>
    static SnapshotSet Copy => ImprintaHelper.GetAllClientDataObjects()!;

    [Fact]
    public void The_texts_are_those_that_the_server_keeps()
    {
        Preferences.Set("BrainSize4", "2026-01-01");
        (Director.TodayBrainAheadCount, DataContainer.Data.packages[0].levels[0].record.isClear) = (2, true);
        Director.SetTodayDailyAheadCount("timeattack", 1);

        var texts = ImprintaHelper.SerializeAllClientData()!;

        // The line breaks are there for the reader and are removed before comparing. A key without
        // "@" has Index -1, while packageleveldata@3 has 3.
        Assert.Equal(
            """
            {"packageClearCount":0,"questClearCount":0,"starCount":1,"coinCount":100,"dailyNotiBadge":"",
            "dailyClearDates":["BrainSize4:2026-01-01"],"dailyAheadCounts":["2","0","0","0","0","1"],"gameCenterClearCount":0,
            "Key":"usergamedata","ConverterKey":"usergamedata","Index":-1}
            """.ReplaceLineEndings(""), texts["usergamedata"]);
        Assert.EndsWith("""
            "clearCount":0,"Key":"packageleveldata@3","ConverterKey":"packageleveldata","Index":3}
            """, texts["packageleveldata@3"]);
        Assert.StartsWith("""["coin",100""", texts["userwalletdata"]);
        Assert.Equal(texts.Count, ImprintaHelper.GetAllDataKeyCounts());
    }

    [Fact]
    public void Levels_that_were_cleared_out_of_order_come_back_in_order()
    {
        // Clearing the first and the fourth level exports as a count of two. It therefore returns
        // as the first two cleared, the third open and the fourth locked.
        var levels = DataContainer.Data.packages[0].levels;
        levels[0].record.isClear = levels[3].record.isClear = true;

        // An entry for package 999 must not make the whole import fail.
        Assert.True(ImprintaHelper.SaveExternalDataToClient(
            new(ImprintaHelper.SerializeAllClientData()!) { ["packageleveldata@999"] = "{}" }));

        ContextPool.LoadAllContext();
        Assert.Equal([(true, false), (true, false), (false, false), (false, true)],
            levels[..4].Select(static level => (level.record.isClear, level.record.locked)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_package_goes_on_being_played_again_only_if_it_is_solved_in_the_server_s_copy_too(bool isSolved)
    {
        var package = DataContainer.Data.packages[0];
        LevelProgress.ClearAll(package);
        LevelProgress.MarkForReplay(package);
        package.levels[0].record.isReplaying = false; // solved again
        (package.levels[^1].record.locked, package.levels[^1].record.isClear) = (true, false); // so an older game has left it

        // The unsolved copy counts two levels, which ends the replay and makes num 2 the next to
        // play. With a solved copy the replay goes on after the first level, at num 1.
        var solved = isSolved ? package.levels.Length : 2;
        ImprintaHelper.SaveExternalDataToClient(new()
        {
            ["packageleveldata@0"] = $$"""{"isClear":{{(isSolved ? "true" : "false")}},"clearCount":{{solved}}}""",
        });

        ContextPool.LoadAllContext();
        Assert.All(package.levels[1..], level => Assert.Equal(isSolved, level.record.isReplaying));
        Assert.Equal(isSolved ? 1 : 2, LevelProgress.NextToPlay(package)!.num);
    }

    [Fact]
    public void A_summary_writes_only_the_daily_preferences_and_passes_over_nonsense()
    {
        Preferences.Set("Daily2", "2025-12-31");
        Director.SetTodayDailyAheadCount("Daily1", 2);

        // Of the four dates just Daily1 is usable: one has a colon too many, one names a
        // preference that is not a daily one, and one is null. Daily2 is missing from the list and
        // so loses its date.
        ImprintaHelper.SaveExternalDataToClient(new()
        {
            ["usergamedata"] = """
                {"dailyNotiBadge":"2026-01-01","dailyClearDates":["Daily1:2026-01-01","Daily3:a:b","DSH_DEVICE_ID:x",null],
                "dailyAheadCounts":["1","x","3","0","0","0"],"gameCenterClearCount":7}
                """,
        });

        Assert.Equal(("2026-01-01", false, false),
            (Preferences.GetText("Daily1"), Preferences.Has("Daily2"), Preferences.Has("Daily3")));
        Assert.Equal(7, Preferences.GetInt("GC_ACHIEVEMENT_CLEAR_COUNT"));
        Assert.EndsWith("_DEVICEID", ImprintaHelper.DeviceId);
        // The unreadable "x" leaves the device's own 2 standing, while the counts around it are
        // taken over.
        Assert.Equal(["1", "2", "3", "0", "0", "0"], ((UserGameData)Copy["usergamedata"]).dailyAheadCounts!);
    }

    [Fact]
    public void Yesterday_s_copy_finishes_none_of_today_s_runs()
    {
        Director.TodayBrainAheadCount = 3; // of the account that was here before
        ImprintaHelper.SaveExternalDataToClient(new()
        {
            ["usergamedata"] = """{"dailyNotiBadge":"2025-12-31","dailyAheadCounts":["3","3","3","3","3","3"]}""",
        });

        // A summary dated the day before must neither bring its threes nor let the 3 of the
        // previous account stay.
        Assert.Equal(0, Director.TodayBrainAheadCount);
    }

    /// <summary>
    /// The last value is the decision expected without a popup; null means that the resolver may
    /// not choose a side by itself.
    /// </summary>
    [Theory]
    [InlineData("questdata", """{"records":[]}""", ResolveDataConflictResult.SelectClient)]
    [InlineData("packageleveldata@1", """{"isLocked":true,"page":2}""", ResolveDataConflictResult.SelectClient)]
    [InlineData("packageleveldata@0", """{"clearCount":5}""", null)]
    [InlineData("packageleveldata@0", null, null)]
    [InlineData("usergamedata", """{"starCount":5}""", null)]
    [InlineData("usergamedata", Alike + """["0"],"dailyNotiBadge":"2026-01-01"}""", ResolveDataConflictResult.SelectClient)]
    [InlineData("usergamedata", Alike + """["2"],"dailyNotiBadge":"2026-01-01"}""", null)] // it can still be finished
    [InlineData("usergamedata", Alike + """["2"],"dailyNotiBadge":"2025-12-31"}""", ResolveDataConflictResult.SelectClient)]
    [InlineData("userwalletdata", """["coin",5]""", null)]
    [InlineData("userwalletdata", """["coin","many"]""", null)]
    [InlineData("userwalletdata", """["adfree",0,"coin",100]""", ResolveDataConflictResult.SelectClient)]
    [InlineData("userwalletdata", null, ResolveDataConflictResult.Error)]
    internal void The_player_is_asked_only_about_what_they_would_notice(
        string key, string? text, ResolveDataConflictResult? unasked)
    {
        // Both sides begin equal and differ in one piece, which is replaced, or left out when the
        // text is null.
        var server = Copy;
        server.Remove(key);
        if (text != null)
            server[key] = ImprintaHelper.ConvertJsonDataToDataObject(key, text)!;
        AllowErrors("PopupHandler == null");
        // Held so that the last assertion can show that a decision without a question leaves the
        // lock alone.
        ScreenLock.Lock();

        var decision = new DataConflictResolver().Execute("", Copy, "", server);

        // With no popup to answer, the decision may stay open or end as None, but it may not name
        // a side.
        if (unasked is null)
            Assert.False(decision.IsCompleted && Finish(decision) != ResolveDataConflictResult.None);
        else
            Assert.Equal((unasked, true), (Finish(decision), ScreenLock.IsLock));
    }

    [Theory]
    [InlineData("userwalletdata", "hint", true)]
    [InlineData("userwalletdata", "coin", false)]
    [InlineData("usergamedata", "nowhere", true)]
    [InlineData("questdata", "isClear", false)] // every quest has one
    [InlineData("packageleveldata", "page", false)]
    public void Copies_are_equal_only_in_members_that_were_named(string key, string member, bool isEqual)
    {
        var before = Copy;
        Cellora.Store.Wallet.Get("coin")!.count++;
        // Until members are named, even a copy compared with itself counts as unequal.
        Assert.False(ImprintaHelper.IsEqual(before, before));

        ImprintaHelper.SetTargetKey(new() { [key] = [member] });

        Assert.Equal(isEqual, ImprintaHelper.IsEqual(before, Copy));
    }

    [Fact]
    public void An_upload_is_a_form_whose_values_are_escaped()
    {
        // Brackets in the field name stay as they are, while the value gets lower-case escapes and
        // a plus for its space.
        Assert.Equal("deviceId=dev&maps[questdata]=%7b%22q%22%3a%5b1%2c+2%5d%7d",
            new ImprintaBackend.UpdateDataParam("dev", new() { ["questdata"] = """{"q":[1, 2]}""" }).ToUriString());
        // An empty id still sends its field, whereas the null argument sends none.
        Assert.Equal("deviceId=&clientData[a@1]=%c3%a9~*",
            new ImprintaBackend.ReplaceDataIfNotEqualParam("", null, new() { ["a@1"] = "é~*" }).ToUriString());
    }
}
