/*
 * These tests check how the daily, time attack and brain puzzles are chosen. DailyChoice orders
 * the days of a year by a seeded permutation built on SubtractiveRandom, and DailyMode.Start turns
 * the current day into a run. The fixture starts the setups once per test so that the real
 * packages are loaded, and tests move the clock or shorten packages to reach the edges. Several
 * walk through whole years, because gaps or repeats in the choice appear only on particular dates.
 */
using Cellora.Flow;
using Cellora.Play;
using Cellora.Quests;
using Cellora.Tools;

namespace Cellora.Game.Tests;

public sealed class DailyChoiceTests : GameTest
{
    public DailyChoiceTests() => StartSetups();

    /// <summary>
    /// The numbers are fixed results: if one changes, players with different builds get different
    /// puzzles on the same day.
    /// </summary>
    [Theory]
    [InlineData(0, 265, 299, 280, 202)]
    [InlineData(1, 91, 40, 171, 283)]
    [InlineData(2, 282, 147, 60, 360)]
    [InlineData(3, 107, 255, 316, 72)]
    [InlineData(4, 298, 362, 205, 149, 4, 20, 255, 164)]
    public void Every_device_orders_the_days_alike(int seed, params int[] start)
    {
        var days = DailyChoice.DayPermutation(seed);
        Assert.Equal(start, days[..start.Length]);
        // Sorted, the order must be 0 to 365 without gaps, so a leap year has a number for its
        // last day too.
        Assert.Equal(Enumerable.Range(0, 366), days.Order());
    }

    [Fact]
    public void The_generator_gives_its_known_numbers_and_ignores_the_sign_of_its_seed()
    {
        // These are the numbers that System.Random gives for seed 0, written down so that the
        // order doesn't depend on the runtime.
        var random = new SubtractiveRandom(0);
        Assert.Equal([1559595546, 1755192844, 1649316166], [random.Next(), random.Next(), random.Next()]);
        Assert.Equal(DailyChoice.DayPermutation(5), DailyChoice.DayPermutation(-5));
        // int.MinValue has no positive counterpart in an int, so it has to share the order of
        // int.MaxValue instead of overflowing.
        Assert.Equal(DailyChoice.DayPermutation(int.MaxValue), DailyChoice.DayPermutation(int.MinValue));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_day_of_four_years_has_puzzles_for_each_mode(bool isEase)
    {
        Director.IsDailyEase = isEase;
        DailyMode[] modes = [DailyMode.Easy, DailyMode.Normal, DailyMode.Hard, DailyMode.Rotate];
        Time.Set(new(2027, 1, 1, 12, 0, 0, TimeSpan.Zero));
        var first = DailyMode.TimeAttack.Start()!.First;
        // The first of January takes the first number of the order for seed 4, which is 298, and
        // the remainder fits it to the length of the package.
        Assert.Same(first.Package.levels[298 % first.Package.levels.Length], first.Level);

        // 4 * 365 + 1 = 1461 days contain one leap day, so day 366 of a year is visited as well.
        for (var day = 0; day < 4 * 365 + 1; day++, Time.Advance(TimeSpan.SecondsPerDay))
        {
            // The first level of these modes must come from the package that bears the mode's Id.
            // The time attack draws from packages with other names, so it is only checked for
            // being there.
            Assert.All(modes, mode => Assert.Equal(mode.Id, mode.Start()!.First.Package.name));
            Assert.NotNull(DailyMode.TimeAttack.Start());
            // The remainder runs through 0 to 699 stars, below the first step of the brain mode
            // and beyond its last one at 560.
            Assert.NotNull(DailyChoice.GetLevelsByStars(day % 700));
        }
    }

    /// <summary>The lengths of its three packages see to that: a new length for one may need new ones for the others.</summary>
    [Fact]
    public void The_time_attack_brings_no_puzzle_on_two_days_running()
    {
        Time.Set(new(2027, 1, 1, 12, 0, 0, TimeSpan.Zero));
        var before = DailyChoice.PickTimeAttackLevels()!;
        for (var day = 0; day < 2 * 366; day++) // over the ends of a common and of a leap year
        {
            Time.Advance(TimeSpan.SecondsPerDay);
            var today = DailyChoice.PickTimeAttackLevels()!;
            // Only neighbouring days are compared; a puzzle may return after a day's pause.
            Assert.Empty(today.Intersect(before));
            before = today;
        }
    }

    [Fact]
    public void The_time_attack_gives_a_person_three_seconds_a_block_on_most_days()
    {
        const int days = 365;
        // The period in seconds divided by three gives the number of blocks that a person can
        // place in time. A day is fair when the summed effort of its picks stays within that.
        const float blocks = PlaySceneHandler.TimeAttackPeriod / 3;
        Time.Set(new(2027, 1, 1, 12, 0, 0, TimeSpan.Zero));
        var fair = 0;
        for (var day = 0; day < days; day++, Time.Advance(TimeSpan.SecondsPerDay))
            if (DailyChoice.PickTimeAttackLevels()!.Sum(static pick => EffortOf(pick.Level)) <= blocks)
                fair++;
        // The lower bound is 365 * 3 / 4 = 273 days in whole numbers, so up to 92 days may be
        // harder.
        Assert.InRange(fair, days * 3 / 4, days);

        static double EffortOf(Data.Level level) => new LevelSolver(Puzzle.Of(level), limit: 20000).Effort;
    }

    /// <summary>
    /// The rows sit on both sides of the steps: 239 stars still give 3 and 4 pieces, 240 give 4 and
    /// 5. From 560 on, the picks come from rotating packages and the sizes start again at 3.
    /// </summary>
    [Theory]
    [InlineData(239, false, 3, 4)]
    [InlineData(240, false, 4, 5)]
    [InlineData(320, false, 5, 6)]
    [InlineData(559, false, 6)]
    [InlineData(560, true, 3, 4, 5, 6)]
    public void The_brain_mode_grows_with_the_stars(int stars, bool rotates, params int[] sizes)
    {
        // A package whose name begins with Brain but which has no levels must not be drawn from.
        DataContainer.Data.packages = [.. DataContainer.Data.packages, new() { name = "BrainTeaser" }];
        // The picks are random, so 50 runs are pooled to let each expected size turn up.
        var picks = Enumerable.Range(0, 50).SelectMany(_ => DailyChoice.GetLevelsByStars(stars)!).ToList();
        Assert.Equal(sizes, picks.Select(pick => pick.Level.index.Length).Distinct().Order());
        Assert.All(picks, pick => Assert.Equal(rotates, pick.Package.name.Contains("Rotate")));
    }

    [Theory]
    [InlineData(3)]
    [InlineData(2)]
    public void A_set_repeats_a_level_only_when_the_package_is_too_short(int levels)
    {
        // With three levels the set has three different ones; with two it still has three entries,
        // one of them twice.
        var set = DailyChoice.PickDailyLevels(new() { levels = DataContainer.Data.packages[0].levels[..levels] })!;
        Assert.Equal((3, levels), (set.Count, set.Distinct().Count()));
    }

    [Theory]
    [InlineData(60, true)]
    [InlineData(3, true)]
    [InlineData(2, false)]
    public void A_brain_run_repeats_a_puzzle_only_when_there_are_too_few(int levels, bool differ)
    {
        // Shortening all brain packages leaves the draw no longer one to fall back on.
        foreach (var package in DailyChoice.BrainPackages)
            package.levels = package.levels[..levels];
        // A repeat would come by chance, so one run proves little.
        for (var run = 0; run < 300; run++)
        {
            var set = DailyChoice.GetLevelsByStars(400)!;
            Assert.Equal((3, differ), (set.Count, set.Distinct().Count() == 3));
        }
    }

    [Fact]
    public void A_puzzle_that_was_left_is_the_next_one_and_comes_only_once()
    {
        var package = DataContainer.Data.packages[0];
        UnfinishedLevels.Keep(package.levels[2], new(0, 0, [], [], [], []), hasPaid: true, removers: 0);
        var drawn = package.levels[..3].Select(level => (package, level)).ToList();
        // The solved level 0 keeps its place, the kept level 2 moves up to position 1, and level 1
        // follows. Level 2 must vanish from its old place, or the run would bring it twice.
        Assert.Equal([0, 2, 1], DailyChoice.GoOnWhereLeft(drawn, solved: 1, package)!.Select(static pick => pick.Level.num));
    }
}
