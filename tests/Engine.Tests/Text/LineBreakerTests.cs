/*
 * Checks where LineBreaker ends its lines, with fixed examples and with random texts. Break gives
 * every character the width 1, so the room is simply a number of characters.
 */
using CsCheck;

namespace Cellora.Engine.Tests;

public class LineBreakerTests
{
    /// <summary>
    /// Spaces at a break belong to no line, while a no-break space holds "1 240" together even
    /// though "have 1" would fit. With room for 3, は moves down because the comma after it must not
    /// begin a line.
    /// </summary>
    [Theory] // each character is one unit wide
    [InlineData(9, "one two three", "one two|three")]
    [InlineData(7, "one two   three", "one two|three")]
    [InlineData(9, "one\n\n two", "one|| two")]
    [InlineData(4, "unbreakable a", "unbr|eaka|ble|a")]
    [InlineData(6, "a unbreakable", "a|unbrea|kable")]
    [InlineData(8, "have 1\u00A0240 coins", "have|1\u00A0240|coins")]
    [InlineData(8, "well-known -5", "well-|known -5")]
    [InlineData(4, "これは、長い。", "これは、|長い。")]
    [InlineData(3, "これは、長い。", "これ|は、長|い。")]
    [InlineData(5, "다음 단계로", "다음|단계로")]
    public void Lines_end_where_a_reader_expects_it(float room, string text, string lines) =>
        Assert.Equal(lines.Split('|'), Break(text, room));

    /// <summary>
    /// Letters are compared without white space, since breaks swallow it. Spaces at the end of a
    /// line may also stick out, hence TrimEnd.
    /// </summary>
    [Fact]
    public void No_letter_gets_lost_and_no_line_is_too_long() =>
        Gen.Select(Gen.String[Gen.Char["ab cd-。は\n"], 0, 40], Gen.Int[1, 12]).Sample((text, room) =>
        {
            var lines = Break(text, room);
            return Letters(string.Concat(lines)) == Letters(text) && lines.All(line => line.TrimEnd().Length <= room);
        });

    static string[] Break(string text, float room)
    {
        var widths = new float[text.Length];
        Array.Fill(widths, 1);
        // End is exclusive: the range stops just before it.
        return [.. LineBreaker.Break(text, widths, room).Select(line => text[line.Start..line.End])];
    }

    static string Letters(string text) => string.Concat(text.Where(letter => !char.IsWhiteSpace(letter)));
}
