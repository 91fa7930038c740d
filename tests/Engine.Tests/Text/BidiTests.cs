/*
 * Checks in which order text of mixed directions is shown. The test computes the levels of a text,
 * lets Bidi.Reorder sort its positions by them, and reads the written letters in that order.
 */
namespace Cellora.Engine.Tests;

public class BidiTests
{
    [Theory] // capitals stand for Hebrew letters
    [InlineData("abc", "abc")]
    [InlineData("ABC", "CBA")]
    [InlineData("say AB CD now", "say DC BA now")]
    [InlineData("AB say it CD", "DC say it BA")]
    [InlineData("LEVEL 12, OK", "KO ,12 LEVEL")]
    [InlineData("A 1,240 B", "B 1,240 A")]
    [InlineData("A 50% B", "B 50% A")]
    [InlineData("a AB 12", "a 12 BA")]
    [InlineData("AB!", "!BA")]
    [InlineData("\u200EAB joined!", "\u200EBA joined!")]
    [InlineData("ab!", "ab!")]
    public void Mixed_directions_stand_as_they_are_read(string written, string seen)
    {
        // 'A' becomes the first Hebrew letter, 'B' the second. One character replaces one, so
        // positions in both strings agree.
        var text = string.Concat(written.Select(letter => char.IsAsciiLetterUpper(letter) ? (char)(letter - 'A' + 'א') : letter));
        var levels = Bidi.Levels(text);
        var order = Enumerable.Range(0, text.Length).ToList();
        // Levels may be null, which counts as level 0 everywhere and leaves the order alone.
        Bidi.Reorder(order, at => levels?[at] ?? 0);
        Assert.Equal(seen, string.Concat(order.Select(at => written[at])));
    }
}
