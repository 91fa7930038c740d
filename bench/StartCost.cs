using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Cellora.Bench;

/// <summary>
/// From the start of the program to its first picture, beside a program that only opens a window and draws into it. Each start is a
/// process of its own, and needs a display.
/// </summary>
static class StartCost
{
    const int Starts = 9;
    const int NoDisplay = 1;

    public static void Run()
    {
        var (bare, engine) = (double.MaxValue, double.MaxValue);
        for (var i = 0; i < Starts; i++) // in turns, so that a busy moment of the machine meets both
            (bare, engine) = (Math.Min(bare, TimeBare()), Math.Min(engine, Time(nameof(StartEngine))));
        if (double.IsNaN(bare + engine))
        {
            Measure.Skip("start to first picture", "there is no display");
            return;
        }
        Measure.Print("start to first picture, bare window", bare, "ms");
        Measure.AtMost(1.3, "start to first picture in the engine", engine / bare, "times as long");
    }

    /// <summary>Milliseconds to the first picture of a bare window; no number without a display.</summary>
    public static double TimeBare() => Time(nameof(StartBare));

    public static int StartBare() => ShowBare(static () => Console.WriteLine(TimedGame.Reached));

    public static int StartEngine() => Window.Run(new OnePicture());

    public static unsafe int ShowBare(Action whileOpen)
    {
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            return NoDisplay;

        var window = SDL_CreateWindow("bare", 630, 1260, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        SDL_GL_CreateContext(window);
        using var gl = GRGlInterface.Create(static name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        using var card = GRContext.CreateGl(gl);
        using var target = new GRBackendRenderTarget(630, 1260, 0, 8, new GRGlFramebufferInfo(0, 0x8058));
        using var surface = SKSurface.Create(card, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        using var paint = new SKPaint { Color = SKColors.Orange, IsAntialias = true };
        surface.Canvas.Clear(SKColors.Teal);
        surface.Canvas.DrawCircle(315, 630, 200, paint);
        surface.Canvas.Flush();
        card.Flush();
        SDL_GL_SwapWindow(window);
        whileOpen();
        SDL_Quit();
        return 0;
    }

    static double Time(string start)
    {
        var folder = Directory.CreateTempSubdirectory("cellora-");
        var time = TimedGame.Time(folder, "off", nameof(StartCost), start);
        folder.Delete(recursive: true);
        return time;
    }

    sealed class OnePicture : Setup
    {
        public override string Name => "Cellora";

        public override void OpenFirstScene()
        {
            Scenes.Add(new Camera { Background = Color.Hex("#008080") });
            Scenes.Add(new Canvas()).Add(new Cover { Color = Color.Hex("#FFA500"), HoleSize = 400 });
        }

        internal override void OnShown()
        {
            Console.WriteLine(TimedGame.Reached);
            App.Quit();
        }
    }
}
