/*
 * Reads a colour from six and from eight hex digits and expects ToString to give back exactly the
 * same text.
 */
namespace Cellora.Engine.Tests;

public sealed class ColorTests
{
    [Theory]
    [InlineData("#0A2430")]
    [InlineData("#0A243059")]
    public void What_is_written_reads_as_the_same_colour(string text) => Assert.Equal(text, Color.Hex(text).ToString());
}
