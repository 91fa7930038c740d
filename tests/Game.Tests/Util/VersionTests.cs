namespace Cellora.Game.Tests;

public sealed class VersionTests : GameTest
{
    [Theory]
    [InlineData("1.2.3", "Release 1.2.3-beta", 0)]
    [InlineData("1.2.3.4", "01.002.3", 0)]
    [InlineData("10.0.1", "9.9.9", 1)]
    [InlineData("1.2.3", "1.10.0", -1)]
    public void Texts_are_compared_by_their_numbers(string left, string right, int order)
    {
        var (a, b) = (new SemanticVersion(left), new SemanticVersion(right));
        Assert.Equal((order, order == 0, order == 0), (a.CompareTo(b), a == b, a.GetHashCode() == b.GetHashCode()));
        Assert.Equal(left, a.ToString());
    }

    [Theory]
    [InlineData("1.0.0", 5, "0.9.0", 6, -1)]
    [InlineData("1.0.0", 5, "0.9.0", 5, 1)]
    [InlineData("1.0.0", 5, "0.9.0", null, 1)]
    [InlineData("1.0.0", 5, null, 5, 0)]
    public void Build_numbers_decide_where_both_have_one(string left, int? leftCode, string? right, int? rightCode, int order)
    {
        var (a, b) = (new R7NVersion(left, leftCode), new R7NVersion(right, rightCode));
        Assert.Equal(order, a.CompareTo(b));
        Assert.Equal((order < 0, order > 0, order == 0, order != 0), ((a < b), a > b, a == b, a != b));
        Assert.NotEqual<object>(a, b);
    }

    [Fact]
    public void A_text_is_neither_older_nor_newer_than_a_build_number()
    {
        var (text, code) = (new R7NVersion("1.0.0"), new R7NVersion(5));
        Assert.False(text < code || text > code || text <= code || text >= code || text == code);
        Assert.False(text.IsComparableTo(code));
    }

    [Fact]
    public void A_version_without_anything_known_is_sorted_as_equal_and_offers_no_update()
    {
        var (none, text) = (default(R7NVersion), new R7NVersion("1.0.0"));
        Assert.Equal((0, 0), (none.CompareTo(text), text.CompareTo(none)));
        Assert.False(text <= none || text >= none || text == none);
    }

    [Fact]
    public void A_version_needs_something_to_be_known_by()
    {
        Assert.Throws<FormatException>(() => new SemanticVersion("1.2"));
        Assert.Contains("Both cannot be null!", Assert.Throws<ArgumentNullException>(() => new R7NVersion(null)).Message);
    }
}
