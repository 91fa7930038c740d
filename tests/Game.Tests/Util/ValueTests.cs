namespace Cellora.Game.Tests;

public sealed class ValueTests : GameTest
{
    [Theory]
    [InlineData(5, 0, 10, 5)]
    [InlineData(-1, 0, 10, 0)]
    [InlineData(11, 0, 10, 10)]
    [InlineData(5, 10, 0, 10)]
    [InlineData(20, 10, 0, 0)]
    public void Limits_hold_even_when_they_are_crossed(int value, int min, int max, int result) =>
        Assert.Equal(result, ComparableExtension.Clamp(value, min, max));

    [Fact]
    public void The_smallest_and_the_greatest_win()
    {
        Assert.Equal((2, 9, 4), (4.Min(7, 2, 9), 4.Max(7, 2, 9), 4.Max()));
        Assert.Equal("a", "b".Min("a", null!));
    }

    [Theory]
    [InlineData(1f, 1.0000001f, true)]
    [InlineData(1f, 1.00001f, false)]
    [InlineData(0f, 0f, true)]
    [InlineData(0f, 1e-30f, false)]
    public void Floats_are_compared_with_their_blur(float a, float b, bool equal) => Assert.Equal(equal, a.Approximately(b));

    [Fact]
    public void Dates_have_one_exact_form()
    {
        var date = new DateTime(2024, 3, 5, 7, 8, 9);
        Assert.Equal("2024-03-05 07:08:09", date.ToExactString());
        Assert.Equal(date, "2024-03-05 07:08:09".ToExactDateTime());
        Assert.Throws<FormatException>(() => "2024-3-5 7:08:09".ToExactDateTime());
        Assert.Equal(default, "2024-03-05 07:08:09 ".ToExactDateTimeOrDefault());
    }

    [Theory]
    [InlineData("2.05:00:00", "2 days")]
    [InlineData("1.00:00:01", "1 days")]
    [InlineData("1.00:00:00", "24:00:00")]
    [InlineData("00:00:45", "00:00:45")]
    public void Durations_are_short_texts(string span, string text) =>
        Assert.Equal(text, TimeSpan.Parse(span, null).ToPrettyString());

    [Fact]
    public void A_text_has_the_same_hash_in_every_run()
    {
        ExpectError("ArgumentNullException");
        Assert.Equal((5381UL, 193485963UL), ("".Hash(), "abc".Hash()));
        Assert.Equal(0UL, ((string)null!).Hash());
    }

    [Fact]
    public void Log_texts_are_wrapped_until_cleared()
    {
        (GlobalLogWrapper.Prefix, GlobalLogWrapper.Postfix) = ("P", "Q");
        Assert.Equal(("PxQ", "PxQ", "x"), ("x".WrapLog(), "x".WrapLog(clearFixes: true), "x".WrapLog()));
    }

    [Theory]
    [InlineData("1,3-5", new[] { 1, 3, 4, 5 })]
    [InlineData("5,,2", new[] { 5, 2 })]
    [InlineData("8-", new[] { 8, 9, 10 })]
    [InlineData("-", new[] { 2, 3, 4, 5, 6, 7, 8, 9, 10 })]
    [InlineData("-3", new[] { -3 })]
    [InlineData("5-3,1", new[] { 1 }, "The start number is larger than the end number. 5-3")]
    [InlineData("1-2-3", new int[0], "The part is not two values joined by a hyphen: 1-2-3")]
    [InlineData("a-3", new int[0], "The text before the hyphen is not a number: a-3 -> a")]
    [InlineData("3-a", new int[0], "The text after the hyphen is not a number: 3-a -> a")]
    public void A_query_names_numbers(string query, int[] numbers, string? problem = null)
    {
        Assert.Equal(numbers, query.QueryToIndices(2, 10));
        Assert.Equal(problem, Console.FirstOrDefault().Text);
        Assert.Equal(problem == null ? 0 : 2, Console.Count);
    }
}
