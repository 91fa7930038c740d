/*
 * Checks what LevelClear.Save reports and writes for a cleared level, without opening the play
 * page. The tests go through Clear, which makes a package and level current in the shared
 * catalogue and then saves. Save changes the records in place, so a later Clear in the same test
 * builds on what the earlier one has stored.
 */
using Cellora.Play;

namespace Cellora.Game.Tests;

public sealed class LevelClearTests : GameTest
{
    public LevelClearTests() => DataContainer.SetPostfix("MASTER");

    static Data.Root Catalogue => DataContainer.Data;

    [Theory]
    [InlineData("Basic2", 3, false, "")]
    [InlineData("Basic2", 19, false, "reward")]
    [InlineData("Basic2", 19, true, "")]
    [InlineData("Basic2", 39, false, "reward review")]
    [InlineData("Basic2", 39, true, "review")]
    [InlineData("Basic2", 48, false, "")]
    [InlineData("Basic2", 49, false, "sync")]
    [InlineData("Basic2", 59, false, "crown sync")]
    [InlineData("Basic2", 59, true, "sync")]
    [InlineData("Novice", 19, false, "")]
    [InlineData("Novice", 39, false, "")]
    public void What_a_clear_leads_to(string name, int level, bool wasClear, string expected)
    {
        // A package built here with 60 levels, so that num equals the index and 59 is the last.
        // The test marks no other level as cleared, yet clearing 59 brings the crown.
        var package = new Data.Package { name = name, key = name };
        package.levels = [.. Enumerable.Range(0, 60).Select(static num => new Data.Level { num = num, key = $"level{num}" })];
        package.levels[level].record.isClear = package.record.isClear = wasClear;

        var clear = Clear(package, level);

        (bool Holds, string Name)[] outcomes =
        [
            (clear.HasReward, "reward"), (clear.IsPackageClear, "crown"), (clear.MayAskForReview, "review"),
            (clear.MayOfferDataSync, "sync"),
        ];
        Assert.Equal(expected, string.Join(' ', outcomes.Where(static one => one.Holds).Select(static one => one.Name)));
        Assert.Equal(!wasClear, clear.IsFirstClear);
        // After level 59 there is no next level: ElementAtOrDefault gives null, and the fallback
        // to false lets the check pass.
        Assert.False(package.levels.ElementAtOrDefault(level + 1)?.record.locked ?? false);
    }

    [Fact]
    public void Only_a_better_time_or_fewer_moves_replace_the_best()
    {
        var package = Catalogue.packages[0];
        Clear(package, 0, 30, 5);
        package.levels[0].record.isReplaying = true;

        Assert.False(Clear(package, 0, 20, 9).IsFirstClear);
        // Each best is kept on its own. The second clear is faster, 20 against 30, but needs 9
        // moves against 5, so the record mixes the time of the second with the moves of the first.
        Assert.Equivalent(new { playTime = 20f, moveCount = 5, isClear = true, isReplaying = false }, package.levels[0].record);
    }

    [Fact]
    public void The_clear_that_finishes_a_package_opens_those_that_wait_for_it_in_this_update()
    {
        var novice = Catalogue.packages[0];
        Data.Package Waiting(string name, int update = -1) => new()
        {
            key = name, display = name, unLockCondition = "packageClear", unLockTarget = novice.name, updateNumber = update,
        };
        // Three packages wait for the same one. Only "Later" has update number 999, and it stays
        // shut while the two with -1 open.
        Catalogue.packages = [novice, Waiting("One"), Waiting("Later", 999), Waiting("Two")];

        Assert.Equal("", Clear(novice, 0).UnlockedPackages);
        Assert.Equal("One, Two", Clear(novice, novice.levels.Length - 1).UnlockedPackages);
        Assert.Equal([false, true, false, true], Catalogue.packages.Select(static package => package.record.isNewUnlock));
    }

    [Theory]
    [InlineData(19, false, false)]
    [InlineData(20, true, false)]
    [InlineData(120, true, true)]
    public void Stars_open_the_modes_once(int stars, bool daily, bool rotate)
    {
        // The first level is skipped because Clear adds its star below: for 20 stars, 19 are
        // marked here and the last comes from the save.
        var levels = Catalogue.packages.Where(static package => !package.isDaily).SelectMany(static package => package.levels);
        foreach (var level in levels.Skip(1).Take(stars - 1))
            level.record.isClear = true;

        // The tuple is evaluated from left to right, so the second save repeats a cleared level
        // with the same stars and must not announce the modes again.
        var (first, again) = (Clear(Catalogue.packages[0], 0), Clear(Catalogue.packages[0], 0));

        Assert.Equal((daily, rotate), (first.UnlocksDaily, first.UnlocksRotate));
        Assert.Equal((false, false), (again.UnlocksDaily, again.UnlocksRotate));
        Assert.Equal((!daily, !rotate), (Catalogue.userdata.record.isDailyLocked, Catalogue.userdata.record.isRotateLocked));
    }

    /// <summary>
    /// Save gets no level as an argument, so the current package and level must be set before it is
    /// called.
    /// </summary>
    static LevelClear Clear(Data.Package package, int level, float seconds = 10, int moves = 5)
    {
        (Catalogue.currentPackage, Catalogue.currentLevel) = (package, package.levels[level]);
        return LevelClear.Save(Catalogue, seconds, moves);
    }
}
