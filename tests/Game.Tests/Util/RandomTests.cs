namespace Cellora.Game.Tests;

public sealed class RandomTests : GameTest
{
    [Fact]
    public void Luck_repeats_with_its_source()
    {
        Assert.Equal(Draw(), Draw());

        static int[] Draw()
        {
            Chance.Source = new Random(3);
            return [.. Enumerable.Range(0, 20).PickRandom(10)];
        }
    }

    [Theory]
    [InlineData(0L, 38, 7719, 21238, 2437, 8855)]
    [InlineData(1L, 41, 18467, 6334, 26500, 19169)]
    [InlineData((5L << 32) + 1, 41, 18467, 6334, 26500, 19169)]
    public void A_seed_gives_the_same_numbers_for_ever(long seed, params int[] numbers)
    {
        var random = new MSRandom(seed);
        Assert.Equal(numbers, numbers.Select(_ => random.Next()));

        random = new MSRandom(seed);
        Assert.Equal(numbers.Select(number => number % 6), numbers.Select(_ => random.Next(6)));

        random = new MSRandom(seed);
        Assert.Equal(numbers.Select(number => 10 + number % 10), numbers.Select(_ => random.Next(10, 20)));
    }

    [Fact]
    public void Crossed_limits_are_reported_and_still_give_a_number()
    {
        ExpectError("Corvane.MSRandom - Min can not be larget than the Max.");
        Assert.InRange(new MSRandom(1).Next(5, 3), 5, 6);
        Assert.Single(Console);
    }

    [Fact]
    public void Each_tool_draws_from_a_seed_of_its_own()
    {
        JxTool.Seed = 1;
        JxCommon.JxTool.Seed = 0;
        Assert.Equal((41, 38), (JxTool.Rand(0, 100), JxCommon.JxTool.Rand(0, 100)));

        var seed = JxTool.Seed;
        Assert.Equal((5, seed), (JxTool.Rand(5, 5), JxTool.Seed));
        JxTool.Rand(0, 2);
        JxTool.Rand(0, 2);
        Assert.Equal(415139642, JxTool.Seed);

        JxTool.UseSeed = false;
        Assert.InRange(JxTool.Rand(3, 5), 3, 4);
        Assert.Equal(415139642, JxTool.Seed);
    }

    [Fact]
    public void Indexes_are_visited_once_each_until_one_says_stop()
    {
        ExpectError("ExecuteOfEachRandomIndex - Index bigger than zero");
        var visited = new List<int>();
        JxTool.ExecuteForEachRandomIndex(3, 5, index => Visit(index, true));
        Assert.Equal([3, 4, 5], visited.Order());

        JxTool.ExecuteForEachRandomIndex(3, 5, index => Visit(index, false));
        Assert.Equal(4, visited.Count);

        JxTool.ExecuteForEachRandomIndex(5, 3, index => Visit(index, true));
        Assert.Equal(4, visited.Count);
        Assert.Single(Console);

        bool Visit(int index, bool goOn)
        {
            visited.Add(index);
            return goOn;
        }
    }

    [Fact]
    public void The_device_decides_on_the_index_of_its_player()
    {
        ExpectError("DivideByZeroException");
        NativeInterface.Use(new FakeSystem { Id = "abc" });
        Assert.Equal((6, 94), (JxTool.GetUniqueIndex(9), JxTool.GetUniqueIndex(100)));
        Assert.Equal((8, 84), (UserUniqueIndex.GetUniqueIndex(9), UserUniqueIndex.GetUniqueIndex(100)));
        Assert.Equal(R7NConstants.Fail, JxTool.GetUniqueIndex(0));
    }
}
