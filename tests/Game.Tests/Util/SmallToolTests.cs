namespace Cellora.Game.Tests;

public class SmallToolTests : GameTest
{
    [Fact]
    public void A_priority_queue_hands_out_the_greatest_first()
    {
        var (queue, random) = (new PriorityQueue<int>(), new Random(1));
        var numbers = Enumerable.Range(0, 100).Select(_ => random.Next(30)).ToList();
        numbers.ForEach(queue.Enqueue);
        var equals = new PriorityQueue<string>((_, _) => 0);
        equals.Enqueue("a");
        equals.Enqueue("b");

        Assert.Equal(numbers.OrderDescending(), queue);
        Assert.Equal(numbers.OrderDescending(), numbers.ConvertAll(_ => queue.Dequeue()));
        Assert.Equal("b", equals.Dequeue());
        ExpectError("Index");
        Assert.Equal((0, 0), (queue.Dequeue(), queue.Count));
    }

    [Fact]
    public void Bounded_lists_drop_their_oldest()
    {
        var (stack, history) = (new FixedSizeStack<int>(3), new Core.CircularQueue<int>(3));
        for (var i = 1; i <= 4; i++)
        {
            stack.Push(i);
            history.Add(i);
        }

        Assert.Equal([4, 3, 2], stack);
        Assert.Equal((4, 3, 4), (stack.Pop(), stack.Peek(), history.Pop()));
        Assert.Equal([2, 3], history);
        stack.Clear();
        ExpectError("Stack is empty.");
        Assert.Equal(0, stack.Pop());
    }

    [Fact]
    public void Weights_decide_the_pick()
    {
        (int, char)[] candidates = [(1, 'a'), (0, '-'), (2, 'b'), (3, 'c')];
        Assert.Equal(
            "abbccc",
            string.Concat(Enumerable.Range(0, 6).Select(draw => ProbabilityCalculator.Calculate(candidates, new Fixed(draw)))));

        ExpectError("The weights add up to 0");
        Assert.Equal('a', ProbabilityCalculator.Calculate([(0, 'a'), (0, 'b')]));
    }

    [Fact]
    public void Normal_draws_spread_around_their_mean_and_a_cloned_generator_draws_alike()
    {
        Chance.Source = new(1);
        var draws = Enumerable.Range(0, 4000).Select(_ => GaussianRandom.Next(10, 2)).ToList();
        var clone = Chance.Source.DeepClone()!;

        Assert.Equal(Chance.Source.GetItems<int>([1, 2, 3, 4], 20), clone.GetItems<int>([1, 2, 3, 4], 20));
        Assert.Equal(10, draws.Average(), 0.15);
        Assert.Equal(4, draws.Average(draw => Math.Pow(draw - 10, 2)), 0.4);
        Assert.InRange(GaussianRandom.NextClamped(0, 1, 1, 2), 1, 2);
        Assert.Equal(7, GaussianRandom.NextClamped(7, 1, 2, 2));
    }

    [Fact]
    public void Cached_preferences_write_through_and_read_once()
    {
        var (number, date) = (new CachedIntPreference("n"), new CachedDateTimePreference("d", DateTime.MaxValue));
        Assert.Equal((3, 3, DateTime.MaxValue), (number.Get(3), number.Get(4), date.Get()));
        PreferenceHelper.intValue["n"] = 2;
        date.Set(new(2024, 5, 17, 14, 3, 9, 500));
        Assert.Equal(3, number.Get());

        PreferenceCacher.Clear();

        Assert.Equal((2, new DateTime(2024, 5, 17, 14, 3, 9)), (number.Get(), date.Get()));
        Assert.Equal("05/17/2024 14:03:09", PreferenceHelper.strValue["d"]);
        Assert.Equal((false, true), (PreferenceHelper.GetBool("n", true), PreferenceHelper.intValue.IsDefault("none")));
    }

    [Fact]
    public void Cached_texts_and_fractions_are_kept_too()
    {
        new CachedFloatPreference("f").Set(0.5f);
        new CachedStringPreference("s").Set("text");
        PreferenceCacher.Clear();
        Assert.Equal((0.5f, "text"), (new CachedFloatPreference("f").Get(), new CachedStringPreference("s").Get()));
    }

    [Fact]
    public void Arrays_are_searched_by_order_and_by_identity()
    {
        var (one, other) = (new string('a', 3), new string('a', 3));
        int[,] numbers = { { 1, 2 }, { 3, 4 } };
        var copy = CBUtility.Copy(numbers);
        copy[1, 1] = 5;
        Assert.Equal((true, false, false), (CBUtility.Contains(one, other), CBUtility.Contains(one, null), CBUtility.Contains(one)));
        Assert.Equal((true, false), (CBUtility.ContainsInArray([other, one], one), CBUtility.ContainsInArray([other], one)));
        Assert.Equal((4, "a: x7"), (numbers[1, 1], CBUtility.Append("a: ", "x", null, 7)));
    }

    [Theory]
    [InlineData("good", true, 1)]
    [InlineData("bad", false, 7)]
    [InlineData("missing", false, 7)]
    public void A_shipped_text_is_read_or_the_default_stands_in(string name, bool isRead, int first)
    {
        using var folder = new ResourceFolder(("good.json", "[1]"), ("bad.json", "[1"));

        Assert.Equal(isRead, new JsonTextAssetLoader<int[]>(name, [7]).TryLoad(out var numbers));
        Assert.Equal([first], numbers!);
    }

    [Fact]
    public void Only_marked_methods_are_invoked_and_only_by_their_mark()
    {
        Assert.Equal(4, PrivateInvoker.Invoke(new Marked(), "Twice", 2));
        Assert.Equal(1, PrivateInvoker.InvokeStatic<Marked>("one"));

        ExpectError("Static method with identifier 'First' not found in Marked.");
        Assert.Null(PrivateInvoker.InvokeStatic<Marked>("First"));
        Assert.Equal(["Default", "UI", "Unknown"], new StaticFieldNamesInClass(typeof(Layers)).fieldNames);
    }

    [Fact]
    public void Other_methods_are_not_found()
    {
        ExpectError("Method with identifier 'twice' not found in Marked.");
        ExpectError("Method with identifier 'one' not found");
        ExpectError("Method with identifier 'MemberwiseClone' not found");
        ExpectError("Static method with identifier 'Twice' not found");

        Assert.All(["twice", "one", "MemberwiseClone"], name => Assert.Null(PrivateInvoker.Invoke(new Marked(), name)));
        Assert.Null(PrivateInvoker.InvokeStatic<Marked>("Twice", 2));
    }

    [Fact]
    public void A_lowered_limit_takes_nothing_away_and_a_size_of_zero_keeps_nothing()
    {
        var (history, none, stack) = (new Core.CircularQueue<int>(5) { 1, 2, 3, 4, 5 }, new Core.CircularQueue<int>(0) { 1 },
            new FixedSizeStack<int>(0));
        history.MaxCount = 2;
        history.Add(6);
        ExpectError("Index");
        stack.Push(1);

        Assert.Equal([2, 3, 4, 5, 6], history);
        Assert.Equal((0, 0, 0), (none.Count, none.Pop(), stack.Count));
    }

    [Fact]
    public void Nothing_is_picked_from_nothing()
    {
        ExpectError("There are no items.");
        Assert.Null(ProbabilityCalculator.Calculate(Array.Empty<IProbabilityItem>()));
    }

    [Fact]
    public void Missing_preferences_read_as_their_stand_ins()
    {
        PreferenceHelper.SetBool("off", false);

        Assert.Equal((false, true), (PreferenceHelper.GetBool("off", true), PreferenceHelper.GetBool("none", true)));
        Assert.Equal(
            ("PreferenceHelperDefaultKeyblahblahblah", -1544551, 9, 0f),
            (PreferenceHelper.strValue["none"], PreferenceHelper.intValue["none"], PreferenceHelper.intValue.GetValue("none", 9),
                PreferenceHelper.floatValue["none"]));
    }

    sealed class Marked
    {
        [UnitTestable]
        int Twice(int number) => 2 * number;

        [UnitTestable("one")]
        static int First() => 1;
    }

    sealed class Fixed(int draw) : Random(0)
    {
        public override int Next(int minValue, int maxValue) => draw;
    }
}
