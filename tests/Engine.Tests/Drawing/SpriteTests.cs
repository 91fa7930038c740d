/*
 * Draws sprites and a sliced panel into memory and compares pixels with the size, colour, opacity
 * and orientation they should have. Further tests follow the rasters made from the pictures: they
 * have to be renewed when the screen grows, and dropped when too many pile up. At 7.5 pixels to a
 * unit, the usual square of 2 units reaches 7.5 pixels from its centre, which explains most
 * offsets here.
 */
using System.Numerics;

namespace Cellora.Engine.Tests;

public class SpriteTests : DrawingTest
{
    [Fact]
    public void A_picture_is_as_large_as_it_says_and_multiplied_with_its_colour()
    {
        Scenes.Add(Square(new(0.5f, 1, 0)));
        Assert.Equal(new Rect(-1, -1, 2, 2), Scenes.Find<Sprite>()!.WorldBounds);
        Near(new(0.5f, 1, 0), See());
        Near(new(0.5f, 1, 0), See(right: 6, up: 6)); // two world units are 15 pixels here
        Assert.Equal(Color.Black, See(right: 9));
    }

    [Fact]
    public void Opacity_goes_down_the_tree()
    {
        Scenes.Add(new SceneObject { Opacity = 0.5f }).Add(new SceneObject { Opacity = 0.5f });
        Scenes.Current.Children[^1].Children[0].Add(Square(new(1, 1, 1, 0.5f)));
        // Two parents and the sprite's own alpha multiply: 0.5 × 0.5 × 0.5 = 0.125 of white over
        // black.
        Near(new(0.125f, 0.125f, 0.125f), See());

        Scenes.Find<Camera>()!.Background = Blue;
        Assert.Equal(Blue, See(right: 40)); // and stays there: the next frame begins opaque
    }

    [Fact]
    public void Pictures_stand_upright_and_stay_right_when_they_have_moved_to_a_sheet()
    {
        Sprites.AddSvg("flag", """
            <svg xmlns='http://www.w3.org/2000/svg' width='96' height='96'>
            <rect width='96' height='48' fill='#f00'/><rect y='48' width='96' height='48' fill='#00f'/></svg>
            """);
        Scenes.Add(new Sprite("flag"));
        Scenes.Add(Square(Green, x: 3, order: 1));
        // Draws repeatedly because a picture may be read from another place after its first frame.
        // Red is the upper half in SVG, where y runs down, and must stay the upper half in the
        // world, where y runs up.
        for (var frame = 0; frame < 3; frame++)
        {
            Assert.Equal(Red, See(up: 4));
            Assert.Equal(Blue, See(up: -4));
            Assert.Equal(Green, See(right: 23));
        }
    }

    [Fact]
    public void A_sliced_picture_keeps_its_frame()
    {
        Sprites.AddSvg("frame", """
            <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 192 192' data-frame='64'>
            <rect width='192' height='192' fill='#f00'/><rect x='64' y='64' width='64' height='64' fill='#0f0'/></svg>
            """);
        Scenes.Add(new Canvas { new Panel { Size = new(512, 256) } });
        Assert.Equal(Green, See());
        // Stretched as a whole, the picture would have a frame of 80 / 3 ≈ 27 pixels and this
        // point would be red. Sliced, the green reaches 40 - 10 = 30 pixels from the middle.
        Assert.Equal(Green, See(right: 28)); // the frame is 10 of 80 pixels wide
        Assert.Equal(Red, See(right: 32));
        Assert.Equal(Red, See(up: 13));
    }

    [Fact]
    public void Pictures_are_sharp_again_after_a_change_of_size()
    {
        Scenes.Add(Square(Red));
        Assert.Equal(Red, See());
        Screen.Resize(1000, 1500);
        // See counts from the middle of a 100 × 150 screen, so the larger one needs its own
        // coordinates. A raster of 15 pixels stretched to 150 would be blurred near the edge.
        using var photo = Photo.Take();
        Assert.Equal(Red, photo[500 + 73, 750]); // its edge is 75 pixels from the middle
        Assert.Equal(Color.Black, photo[500 + 77, 750]);
    }

    [Fact]
    public void Pictures_of_former_screens_don_t_fill_the_memory_while_what_is_in_sight_stays()
    {
        Scenes.Add(Square(Green, x: 3, order: 1));
        for (var i = 0; i < 40; i++)
        {
            // Each round uses a new name, so no raster can be reused. A page is 200 / 48 × 4 units
            // or 125 pixels wide and fills the width of the screen, with the green square above
            // it.
            Sprites.AddSvg($"page {i}", "<svg xmlns='http://www.w3.org/2000/svg' width='200' height='200'><rect width='200' height='200' fill='#f00'/></svg>");
            var page = Scenes.Add(new Sprite($"page {i}") { Scale = 4 });
            Assert.Equal(Red, See());
            Near(Green, See(right: 22));
            page.DestroyNow();
        }
        // The lower bound matters too: it fails if the pages took too little room to test
        // anything, or if making room threw out nearly everything.
        Assert.InRange(SpriteRasters.Bytes, SpriteRasters.Room / 2, SpriteRasters.Room);
    }

    [Fact]
    public void A_missing_picture_is_named_once_and_draws_nothing()
    {
        var log = new List<string>();
        Log.ToConsole = false;
        // Listens before the sprites are made, so a complaint counts whether it comes at their
        // creation or at drawing.
        Log.Written += (_, line) => log.Add(line);
        Scenes.Add(new Sprite("btn_level_ing"));
        Scenes.Add(new Sprite("btn_level_ing"));
        Assert.Equal(Color.Black, See());
        Assert.Contains("btn_level_ing", Assert.Single(log));
    }

    /// <summary>
    /// One step of an 8-bit channel is about 0.004, so the limit of 0.01 forgives rounding such as
    /// 0.5 becoming 127 or 128 of 255.
    /// </summary>
    static void Near(Color expected, Color actual) =>
        Assert.True(Vector4.Distance(new(expected.R, expected.G, expected.B, expected.A), new(actual.R, actual.G, actual.B, actual.A)) < 0.01f, $"{actual}");

    sealed class Panel : Element
    {
        /// <summary>
        /// Looked up when the panel is constructed, so the picture "frame" has to be registered
        /// before.
        /// </summary>
        readonly SpriteImage image = Sprites.Find("frame")!;

        protected internal override void Draw(Painter painter) => painter.Sliced(image, Rect, Color);
    }
}
