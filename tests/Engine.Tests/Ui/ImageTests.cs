/*
 * Checks the size of an image and what it paints. The constructor registers two small drawings,
 * which the tests show by name; sizes are read directly, while painting is judged by Colors, which
 * photographs the screen and names the pixels along one line.
 */
using System.Numerics;

namespace Cellora.Engine.Tests;

public class ImageTests : EngineTest
{
    public ImageTests()
    {
        Add("card", "viewBox='0 0 60 40' data-frame='10'", "<rect width='60' height='40' fill='#f00'/>");
        Add("dot", "viewBox='0 0 20 20'", "<rect width='10' height='10' fill='#0f0'/>");
    }

    [Fact]
    public void A_picture_has_its_own_size_until_somebody_gives_it_another()
    {
        var parent = new Element { Size = new(300, 200) };
        var image = new Image("card");
        parent.Add(image);
        Assert.Equal(new Vector2(60, 40), image.Size);

        image.Anchor = Anchor.FillTop; // as wide as the parent, not wider
        Assert.Equal(new Vector2(300, 40), image.Size);
        image.Picture = "dot";
        // The anchor has settled the size by now, so a new picture no longer changes it until
        // SetNativeSize is called.
        Assert.Equal(new Vector2(300, 40), image.Size);
        image.SetNativeSize();
        Assert.Equal(new Vector2(20, 20), image.Size);
    }

    [Fact]
    public void It_shows_as_much_of_itself_as_it_is_told()
    {
        var canvas = Scenes.Add(new Canvas());
        var image = new Image("card") { Size = new(200, 100), Fill = 0.25f };
        canvas.Add(image);
        // The image spans -100 to 100; a quarter of it ends at -50, between the two places.
        Assert.Equal("red black", Colors(-60, -40));

        image.Picture = "dot";
        (image.Kind, image.Fill) = (ImageKind.Tiled, 1);
        // Tiles are 20 wide and green in their left half: -95 is 5 into the first, -85 is 15 into
        // it, -75 is 5 into the second.
        Assert.Equal("green black green", Colors(-95, -85, -75)); // each tile is half empty

        (image.Kind, image.KeepAspect) = (ImageKind.Simple, true);
        // A square kept in 200 by 100 covers -50 to 50, and its green half ends at 0.
        Assert.Equal("black green black", Colors(-95, -40, 40));
    }

    static void Add(string name, string size, string shapes) =>
        Sprites.AddSvg(name, $"<svg xmlns='http://www.w3.org/2000/svg' {size}>{shapes}</svg>");

    /// <summary>What is to be seen along a line in the upper half of the picture.</summary>
    static string Colors(params int[] places)
    {
        using var photo = Photo.Take();
        return string.Join(' ', places.Select(x => photo[Screen.Width / 2 + x, Screen.Height / 2 + 45] switch
        {
            { R: > 0.9f } => "red",
            { G: > 0.9f } => "green",
            _ => "black",
        }));
    }
}
