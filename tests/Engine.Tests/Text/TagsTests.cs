/*
 * Checks how Tags.Read splits a marked-up source into plain text and styles. Describe writes the
 * result as one string, with parts separated by "|" and each part led by its marks, so "b:b" is a
 * bold b.
 */
namespace Cellora.Engine.Tests;

public class TagsTests
{
    /// <summary>
    /// A closing tag ends only its own kind, even when tags cross, and an inner colour gives way to
    /// the outer one again. Tags that are unknown, malformed or never opened stay in the text as
    /// written.
    /// </summary>
    [Theory]
    [InlineData("a <b>b</b> c", "a |b:b| c")]
    [InlineData("<color=#FF0000>red <b>both</b></color>", "FF0000:red |b,FF0000:both")]
    [InlineData("<color=yellow>a<color=#00FF00>b</color>c</color>", "FFFF00:a|00FF00:b|FFFF00:c")]
    [InlineData("<b><color=red>a</b>b</color>c", "b,FF0000:a|FF0000:b|c")]
    [InlineData("see <link=terms>the <b>terms</b></link>.", "see |terms:the |b,terms:terms|.")]
    [InlineData("1 < 2 > 0 <i>x</i> </b> <color=nothing> <color=#12>", "1 < 2 > 0 <i>x</i> </b> <color=nothing> <color=#12>")]
    [InlineData("<", "<")]
    public void Known_tags_give_a_style_and_all_else_is_text(string source, string parts) =>
        Assert.Equal(parts, Describe(source));

    /// <summary>
    /// An escaped name must come out letter for letter, also when it ends in "&lt;" right before a
    /// real tag.
    /// </summary>
    [Theory]
    [InlineData("<b>boss</b>")]
    [InlineData("<<b>")]
    [InlineData("a<")]
    public void Names_of_players_bring_no_tags_with_them(string name) =>
        Assert.Equal($"b:{name}| won", Describe($"<b>{Label.Escape(name)}</b> won"));

    static string Describe(string source)
    {
        var read = Tags.Read(source, []);
        // A style reaches to the start of the next, the last one to the end of the text. "a
        // <b>b</b> c" has starts 0, 2, 3 and length 5, so the ends are 2, 3, 5.
        var ends = read.Styles.Skip(1).Select(style => style.Start).Append(read.Text.Length);
        // Neighbouring tags can leave styles that cover no letters; those are passed over.
        return string.Join('|', read.Styles.Zip(ends).Where(part => part.First.Start < part.Second)
            .Select(part => Describe(part.First.Style) + read.Text[part.First.Start..part.Second]));
    }

    static string Describe(TextStyle style)
    {
        // Skia writes a colour as "#ffff0000"; cutting three characters drops the sign and the
        // alpha and leaves the six digits that the tests expect.
        string?[] marks = [style.Bold ? "b" : null, style.Color?.ToSkia().ToString()[3..].ToUpperInvariant(), style.Link];
        var known = string.Join(',', marks.Where(mark => mark is not null));
        return known.Length > 0 ? known + ":" : "";
    }
}
