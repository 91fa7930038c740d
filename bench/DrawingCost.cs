using SkiaSharp;

namespace Cellora.Bench;

/// <summary>
/// What a busy play screen costs beside the same picture drawn with bare Skia calls, and what the engine itself does in a frame. All is
/// drawn into memory, so no display is needed.
/// </summary>
static class DrawingCost
{
    public const int Rows = 15;
    public const int Columns = 10;
    public const int Texts = 12;
    public const float Spacing = 1.25f;

    const int Objects = 10_000;
    const int IdleFrames = 100;
    const float Frame = 1 / 60f;

    const string Hexagon = """
        <svg xmlns='http://www.w3.org/2000/svg' width='96' height='84'>
        <path d='M24 0H72L96 42L72 84H24L0 42Z' fill='#D7D7D7'/><path d='M27 5H69L90 42L69 76H27L6 42Z' fill='white'/></svg>
        """;

    public static void Run()
    {
        using var surface = SKSurface.Create(new SKImageInfo(640, 960));
        Restart(surface.Canvas);
        BusyScreen(surface.Canvas);
        IdleFrame();
        Restart(surface.Canvas);
        ManyObjects();
        App.Reset();
    }

    public static string TextOf(int number) => $"Level {number * 37} is solved";

    public static Color ColorOf(int column) => new(1, 1 - column / 20f, 0.5f + column / 20f);

    static void Restart(SKCanvas canvas)
    {
        App.Reset();
        Screen.Resize(640, 960);
        Sprites.AddSvg("hexagon", Hexagon);
        Renderer.Target = canvas;
    }

    static void BusyScreen(SKCanvas canvas)
    {
        Scenes.Add(new Camera { Background = Color.Hex("#008080") });
        for (var row = 0; row < Rows; row++)
            for (var column = 0; column < Columns; column++)
                Scenes.Add(new Sprite("hexagon")
                {
                    Scale = 0.6f,
                    Color = ColorOf(column),
                    Position = new((column - (Columns - 1) / 2f) * Spacing, (row - (Rows - 1) / 2f) * Spacing, 0),
                });
        var front = Scenes.Add(new Canvas());
        for (var i = 0; i < Texts; i++)
            front.Add(new Label(TextOf(i), new(24, 700)) { Y = 440 - i * 80 });
        front.Add(new Cover { HoleSize = 320, Alpha = 0.5f });

        using var bare = new BareScreen(Hexagon);
        var skia = Measure.Nanoseconds(1, () => bare.Draw(canvas)) / 1e6;
        var engine = Measure.Nanoseconds(1, static () =>
        {
            Renderer.Forget(); // a frame that differs from the last one: sketched, then drawn
            Renderer.Draw();
        }) / 1e6;
        Measure.Print("busy screen drawn with bare Skia calls", skia, "ms");
        Measure.AtMost(1.2, "the same screen in the engine", engine / skia, "times as long");
    }

    static void IdleFrame()
    {
        Step(IdleFrames); // the first ones still rasterise and compile
        var before = GC.GetAllocatedBytesForCurrentThread();
        Step(IdleFrames);
        Measure.AtMost(0, "memory of an idle frame", (GC.GetAllocatedBytesForCurrentThread() - before) / IdleFrames, "bytes");
    }

    /// <summary>All of them move in every frame and have to be sorted, far from any camera.</summary>
    static void ManyObjects()
    {
        Scenes.Add(new Camera());
        for (var i = 0; i < Objects; i++)
            Scenes.Add(new Sprite("hexagon") { Position = new(1000, 0, i * 7919 % Objects) }).Add(new Drift());
        Step(IdleFrames);
        Measure.AtMost(4, "10,000 objects moved and sorted", Measure.Nanoseconds(1, () => Step(1)) / 1e6, "ms");
    }

    static void Step(int frames)
    {
        for (var i = 0; i < frames; i++)
            App.Step(Frame);
    }

    sealed class Drift : Component
    {
        protected internal override void OnFrame() => Owner.X += Clock.Delta;
    }
}
