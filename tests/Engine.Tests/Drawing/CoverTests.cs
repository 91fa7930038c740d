/*
 * Checks the hole of a cover by laying it over a large green square and reading single pixels:
 * green is open, black is covered. On the screen of 100 × 150 pixels a canvas is 640 units wide,
 * so 320 units are 50 pixels, and the offsets given to See follow from that. The last test uses
 * the same scale for an element that clips its children.
 */
namespace Cellora.Engine.Tests;

public class CoverTests : DrawingTest
{
    /// <summary>
    /// Width and top tell how far the shape reaches sideways and upwards, as a share of half its
    /// size. The hexagon ends at 25 × 0.86 = 21.5, cast to 21, so 18 pixels up is green and 23 is
    /// black.
    /// </summary>
    [Theory]
    [InlineData(Hole.Disc, 1, 1)]
    [InlineData(Hole.Hexagon, 1, 0.86f)]
    [InlineData(Hole.Star, 0.95f, 1)]
    public void A_hole_opens_the_whole_screen_and_closes_to_nothing(Hole hole, float width, float top)
    {
        Scenes.Add(Square(Green)).Scale = 20;
        var cover = new Cover { Hole = hole };
        Scenes.Add(new Canvas { cover });
        Assert.Equal(Color.Black, See());

        cover.HoleSize = 320; // half of the screen's width
        Assert.Equal(Green, See());
        Assert.Equal(Green, See(up: (int)(25 * top) - 3));
        Assert.Equal(Color.Black, See(up: (int)(25 * top) + 2));
        Assert.Equal(Color.Black, See(right: (int)(25 * width) + 2));

        cover.HoleSize = cover.OpenSize;
        Assert.Equal(Green, See(right: 49, up: 74));
        Assert.Equal(Green, See(right: -50, up: -75));
    }

    [Theory]
    [InlineData(Hole.Disc, 100, 150)]
    [InlineData(Hole.Hexagon, 100, 150)]
    [InlineData(Hole.Hexagon, 100, 200)]
    [InlineData(Hole.Hexagon, 300, 100)]
    public void A_hole_tells_when_it_shows_the_corners(Hole hole, int width, int height)
    {
        Screen.Resize(width, height);
        Scenes.Add(Square(Green)).Scale = 40;
        var cover = new Cover { Hole = hole };
        Scenes.Add(new Canvas { cover });
        // Ends only when the cover itself reports open corners. Shrinking to 97 % must then hide
        // the corner again, so a report that comes much too late fails as well.
        while (!cover.ShowsCorners)
            cover.HoleSize += 10;
        Assert.Equal(Green, Corner());
        cover.HoleSize *= 0.97f;
        Assert.NotEqual(Green, Corner());

        static Color Corner()
        {
            using var photo = Photo.Take();
            return photo[0, 0];
        }
    }

    [Fact]
    public void A_picture_can_be_the_hole()
    {
        Scenes.Add(Square(Green)).Scale = 20;
        // 64 units are 10 pixels, so the hole spans -15 to 35 pixels vertically.
        Scenes.Add(new Canvas { new Cover { Picture = "square", HoleSize = 320, HoleCenter = new(0, 64) } });
        Assert.Equal(Green, See(right: 23, up: 32));
        Assert.Equal(Color.Black, See(up: -18));
    }

    [Fact]
    public void An_element_clips_what_is_below_it_at_its_rounded_corners()
    {
        Scenes.Add(new Canvas { new Element { Size = new(320, 320), Clips = true, ClipRadius = 160 } });
        Scenes.Find<Canvas>()!.Children[0].Add(new Cover { Anchor = Anchor.Center, Size = new(640, 640), Color = Red });
        Scenes.Find<Canvas>()!.Add(new Cover { Anchor = Anchor.Top, Size = new(64, 128), Color = Blue });
        Assert.Equal(Red, See(right: 23));
        Assert.Equal(Color.Black, See(right: 27));
        // About 30 pixels from the middle: inside the square of the element, outside its circle of
        // radius 25.
        Assert.Equal(Color.Black, See(right: 21, up: 21));
        Assert.Equal(Blue, See(up: 72));
    }
}
