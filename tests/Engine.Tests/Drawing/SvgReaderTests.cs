/*
 * Feeds small SVG documents to SvgReader and checks both outcomes: a drawing with the right
 * pixels, or a FormatException that names what isn't supported. Drawings go onto a white bitmap of
 * 80 × 80 and are judged at (20, 20) and (60, 60), so each case places its shapes to make these
 * two points tell right from wrong.
 */
using SkiaSharp;

namespace Cellora.Engine.Tests;

public class SvgReaderTests
{
    /// <summary>
    /// The colours belong to the points (20, 20) and (60, 60). Group opacity applies to the group
    /// as a whole: two black circles at 0.6 leave 255 × 0.4 = 102, or #66, while fading each by
    /// itself would leave about 41. With even-odd filling, the inner square from 10 to 30 becomes a
    /// hole at the first point. The gradient "down" is used before it is defined and takes its
    /// stops from "two", which comes later still, so references can't be resolved while reading
    /// straight through.
    /// </summary>
    [Theory]
    [InlineData("<path d='M0 0H40V40H0Z' fill='#f00'/>", "#FF0000", "#FFFFFF")]
    [InlineData("<g fill='red' transform='translate(40 40) scale(2)'><rect width='20' height='20'/></g>", "#FFFFFF", "#FF0000")]
    [InlineData("<g opacity='0.6'><circle cx='20' cy='20' r='15'/><circle cx='20' cy='20' r='15'/></g>", "#666666", "#FFFFFF")]
    [InlineData("<line x1='0' y1='20' x2='40' y2='20' style='stroke: #00f; stroke-width: 9'/>", "#0000FF", "#FFFFFF")]
    [InlineData("<polygon points='0,0 80,0 80,80 0,80' fill='none' stroke='black'/>", "#FFFFFF", "#FFFFFF")]
    [InlineData("<path fill-rule='evenodd' d='M0 0H80V80H0ZM10 10H30V30H10Z'/>", "#FFFFFF", "#000000")]
    [InlineData("""
        <defs><linearGradient id='up' x1='0' y1='1' x2='0' y2='0'><stop offset='50%' stop-color='#0f0'/><stop offset='50%' stop-color='blue'/></linearGradient></defs>
        <ellipse cx='40' cy='40' rx='40' ry='40' fill='url(#up)'/>
        """, "#0000FF", "#00FF00")]
    [InlineData("<title>A</title><rect width='40' height='40'/>", "#000000", "#FFFFFF")]
    [InlineData("<g fill='red'><rect width='40' height='40'></rect><rect x='40' y='40' width='40' height='40'/></g>", "#FF0000", "#FF0000")]
    [InlineData("<defs><rect width='40' height='40'/></defs><g display='none'><circle r='99'/></g>", "#FFFFFF", "#FFFFFF")]
    [InlineData("<g visibility='hidden'><circle r='99'/><circle r='40' visibility='visible'/></g>", "#000000", "#FFFFFF")]
    [InlineData("<rect x='50%' y='50%' width='50%' height='50%'/>", "#FFFFFF", "#000000")]
    [InlineData("""
        <rect width='80' height='80' fill='url(#down)'/><linearGradient id='down' href='#two' x2='0' y2='100%' gradientUnits='userSpaceOnUse'/>
        <linearGradient id='two'><stop offset='.5' stop-color='red'></stop><stop offset='.5' stop-color='blue'/></linearGradient>
        """, "#FF0000", "#0000FF")]
    [InlineData("""
        <clipPath id='c'><circle cx='20' cy='20' r='9'/><circle r='9' transform='translate(60 60)'/></clipPath>
        <rect width='80' height='80' clip-path='url(#c)'/>
        """, "#000000", "#000000")]
    [InlineData("<clipPath id='c'><circle r='40'/></clipPath><circle r='99' clip-path='url(#c)'/>", "#000000", "#FFFFFF")]
    public void Draws_what_the_tags_say(string content, string colourAt20, string colourAt60)
    {
        using var pixels = new SKBitmap(80, 80);
        using var canvas = new SKCanvas(pixels);
        using var drawing = SvgReader.Read($"<svg xmlns='http://www.w3.org/2000/svg' width='80' height='80' viewBox='0 0 80 80'>{content}</svg>");
        // White stands for "nothing drawn" in the expected colours, so the bitmap must be filled
        // before the picture is played.
        canvas.Clear(SKColors.White);
        canvas.DrawPicture(drawing);
        Near(colourAt20, pixels.GetPixel(20, 20));
        Near(colourAt60, pixels.GetPixel(60, 60));
    }

    /// <summary>
    /// The second text must occur in the message, so whoever made the picture learns which tag,
    /// attribute, colour or variable to change. The last gradient refers to itself: following its
    /// href must end in an exception and not go round for ever.
    /// </summary>
    [Theory]
    [InlineData("<text>Hi</text>", "<text>")]
    [InlineData("<rect width='9' height='9' filter='url(#blur)'/>", "filter")]
    [InlineData("<rect width='9' height='9' fill='blurple'/>", "blurple")]
    [InlineData("<rect width='9' height='9' style='mask: url(#m)'/>", "mask")]
    [InlineData("<rect width='9' height='9' fill='var(--Nothing)'/>", "Nothing")]
    [InlineData("<linearGradient id='a' href='#a'/><rect width='9' height='9' fill='url(#a)'/>", "itself")]
    public void Names_what_it_can_not_draw(string content, string named) =>
        Assert.Contains(named, Assert.Throws<FormatException>(() => SvgReader.Read($"<svg width='80' height='80'>{content}</svg>")).Message);

    static void Near(string expected, SKColor actual)
    {
        var wanted = SKColor.Parse(expected);
        // Adds up the differences of the three channels and ignores alpha. A total of 6 allows 2
        // per channel, far less than the gap between any two colours the cases have to tell apart.
        var off = Math.Abs(wanted.Red - actual.Red) + Math.Abs(wanted.Green - actual.Green) + Math.Abs(wanted.Blue - actual.Blue);
        Assert.True(off <= 6, $"expected {expected}, got {actual}"); // processors round differently
    }
}
