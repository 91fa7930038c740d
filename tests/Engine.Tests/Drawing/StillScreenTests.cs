/*
 * Steps the engine with a bitmap as its window and asks Renderer.HasDrawn whether a frame was
 * painted or the former picture was kept. The first test runs through a list of changes: each must
 * cause one drawing, then a rest, and leave the window equal to a photo taken afresh. The second
 * follows the exception for large new pictures, whose drawing may wait for one frame.
 * Renderer.Target has to be set before the first step, since that is where the picture goes.
 */
using SkiaSharp;

namespace Cellora.Engine.Tests;

/// <summary>The window keeps its picture as long as a new one would look the same, and not a frame longer.</summary>
public sealed class StillScreenTests : DrawingTest
{
    [Fact]
    public void Whatever_changes_the_picture_is_drawn_once()
    {
        // The window is compared with the photo as encoded PNG bytes, so its pixel format matters
        // as well as its colours.
        using var window = new SKBitmap(new SKImageInfo(Screen.Width, Screen.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(window);
        Renderer.Target = canvas;
        Sprites.AddSvg("dot", "<svg xmlns='http://www.w3.org/2000/svg' width='96' height='96'><circle r='40' fill='#fff'/></svg>");
        var (label, cover) = (new Label("1", new(90, 700)), new Cover { HoleSize = 700, Alpha = 0.5f });
        var (sprite, line) = (Scenes.Add(Square(Red, x: 3)), Scenes.Add(new LineStrip { Points = [new(-5, 5), new(5, 5)] }));
        var mesh = Scenes.Add(new Mesh());
        var (image, own) = (new Image("square") { Y = -200, FillsRound = true, Fill = 0.7f }, new OwnDrawing());
        Scenes.Add(new Canvas { label, image, own, cover });

        // The entries run in this order on the same scene and rely on it: the sprite changes
        // before it is destroyed, and the label hidden early on is shown again near the end.
        Action[] changes =
        [
            static () => { }, // the first picture
            () => label.Text = "68",
            () => label.Text = "86", // as wide as before: only the letters differ
            () => label.Color = Green,
            () => label.Active = false,
            () => sprite.Picture = "dot",
            () => sprite.Color = Blue,
            () => sprite.X++,
            () => sprite.Destroy(),
            () => image.Width *= 2,
            () => image.Fill = 0.6f,
            () => cover.Hole = Hole.Hexagon,
            () => line.EndColor = Red,
            () => mesh.Set([new(-6, -6), new(6, -6), new(0, -3)], [0, 1, 2]),
            () => own.Thickness = 30,
            () => Scenes.Find<Camera>()!.Background = Blue,
            () => Frames.Post(() => label.Active = true),
            () => LoseThePicture(window),
        ];
        Assert.All(changes, change =>
        {
            change();
            Step();
            Assert.True(Renderer.HasDrawn);
            // Nothing has changed since the last step, so drawing again here would be wasted work.
            Step();
            Assert.False(Renderer.HasDrawn);
            using var photo = Photo.Take();
            using var shown = window.Encode(SKEncodedImageFormat.Png, 100);
            // Guards against a change that is drawn but incompletely: the window must hold what a
            // full new drawing gives.
            Assert.Equal(photo.ToPng(), shown.ToArray());
        });
    }

    [Fact]
    public void A_large_new_picture_is_drawn_one_frame_later_and_never_two()
    {
        using var window = new SKBitmap(Screen.Width, Screen.Height);
        using var canvas = new SKCanvas(window);
        Renderer.Target = canvas;
        var sprite = Scenes.Add(new Sprite());

        // Shows a picture under a name not used before, steps one frame and returns whether that
        // frame was drawn. Calls depend on each other, because the renderer's last decision
        // affects the next.
        bool DrawsWithANewPicture(int number)
        {
            Sprites.AddSvg($"large{number}", "<svg width='600' height='600'><circle r='300'/></svg>");
            sprite.Picture = $"large{number}";
            Step();
            return Renderer.HasDrawn;
        }

        // At first the window has nothing that could stand.
        Assert.Equal([true, false, true, false], Enumerable.Range(0, 4).Select(DrawsWithANewPicture).ToArray());
        // Picture 3 was put off in the last step. With nothing new this time, it has to appear
        // now.
        Step();
        Assert.True(Renderer.HasDrawn);
    }

    static void LoseThePicture(SKBitmap window)
    {
        // Erasing alone would go unnoticed, as nothing in the scene has changed. Forget tells the
        // renderer that the window's content is gone and makes the next step draw.
        window.Erase(SKColors.White);
        Renderer.Forget();
    }

    /// <summary>Draws by a value that the engine knows nothing of.</summary>
    sealed class OwnDrawing : Element
    {
        /// <summary>
        /// A plain property that notifies nobody, so a change can show only in what Draw issues.
        /// </summary>
        public float Thickness { get; set; } = 10;

        protected internal override void Draw(Painter painter) =>
            painter.Canvas.DrawRect(-200, 0, 80, 80, painter.Stroke(Color, Thickness));
    }
}
