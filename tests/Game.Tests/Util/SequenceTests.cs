namespace Cellora.Game.Tests;

public sealed class SequenceTests : GameTest
{
    [Theory]
    [InlineData("", "")]
    [InlineData("7", "7")]
    [InlineData("123", "123 132 213 231 321 312")]
    public void Every_order_comes_once(string letters, string orders) =>
        Assert.Equal(orders, string.Join(' ', letters.GetPermutations().Select(order => string.Concat(order))));

    [Fact]
    public void A_seeded_shuffle_can_be_repeated()
    {
        var numbers = Enumerable.Range(0, 20).ToArray();
        var shuffled = numbers.Shuffle(new Random(5)).ToArray();
        Assert.Equal(shuffled, numbers.Shuffle(new Random(5)));
        Assert.NotEqual(numbers, shuffled);
        Assert.Equal(numbers, shuffled.Order());
    }

    [Fact]
    public void One_value_can_be_left_out() => Assert.Equal([2, 3, 2], new[] { 1, 2, 1, 3, 2 }.Except(1));

    [Fact]
    public void Texts_are_joined_unless_one_is_missing()
    {
        ExpectError("NullReferenceException");
        int[] numbers = [1, 2, 3];
        Assert.Equal(("1, 2, 3", "1,2,3", ""), (numbers.Join(", "), numbers.Join(','), numbers.Take(0).Join(", ")));
        Assert.Null(new[] { "a", null }.Join(", "));
    }

    [Fact]
    public void Picks_need_something_to_pick_from()
    {
        ExpectError("InvalidOperationException");
        int[] none = [];
        Assert.Equal(5, new[] { 5 }.PickRandom());
        Assert.Equal([1, 2, 3], new[] { 1, 2, 3 }.PickRandom(10).Order());
        Assert.Equal(0, none.PickRandomOrDefault());
        Assert.Throws<InvalidOperationException>(() => none.PickRandom(1));
        Assert.Empty(Warnings);

        Assert.Equal(0, none.PickRandom());
        Assert.Contains("The list is null or has no elements.", Assert.Single(Warnings));
    }

    [Fact]
    public void A_set_contains_its_subsets()
    {
        int[] all = [1, 2, 3];
        Assert.True(all.ContainsRange([3, 1]));
        Assert.True(new[] { 3, 1 }.IsSubsetOf(all));
        Assert.False(all.ContainsRange([2, 4]));
    }

    [Fact]
    public void A_sequence_repeats_as_long_as_it_may()
    {
        int[] target = [1, 2];
        var asked = 0;
        Assert.Equal([1, 2, 1], target.RepeatWhile(() => asked++ < 3));
        Assert.Empty(target.RepeatUntil(() => true));
        Assert.Equal([1, 2, 1, 2, 1], target.RepeatInfinitely().Take(5));
        Assert.Empty(Array.Empty<int>().RepeatInfinitely());
    }

    [Fact]
    public void A_failing_action_ends_the_walk()
    {
        ExpectError("DivideByZeroException");
        var calls = 0;
        new[] { 1, 0, 2 }.ForEach(number => calls += 1 / number);
        Assert.Equal(1, calls);
        Assert.Single(Warnings);
    }

    [Fact]
    public void Neighbours_are_found_by_the_first_place_of_an_element()
    {
        ExpectError("ArgumentException");
        List<string> list = ["x", "y", "z", "x"];
        Assert.Equal(("y", "z", "y"), (list.NextOf("x"), list.NextOf("y"), list.PrevOf("z")));

        list.RemoveAt(3);
        Assert.Equal(("x", "z"), (list.NextOrFirst("z"), list.PrevOrLast("x")));
        Assert.Equal((null, null), (list.NextOrDefault("z"), list.PrevOrDefault("x")));
        Assert.Empty(Warnings);

        Assert.Equal((null, null, null), (list.NextOf("z"), list.PrevOf("x"), list.NextOrFirst("w")));
        Assert.Collection(
            Warnings,
            warning => Assert.Contains("This is the last item.", warning),
            warning => Assert.Contains("This is the first item.", warning),
            warning => Assert.Contains("The item is not in the list.", warning));
    }
}
