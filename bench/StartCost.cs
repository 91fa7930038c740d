using System.Diagnostics;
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
    const int Starts = 5;
    const int NoDisplay = 1;

    public static void Run()
    {
        var (bare, engine) = (Best("bare"), Best("engine"));
        if (bare is null || engine is null)
        {
            Console.WriteLine("start to first picture: not measured, there is no display");
            return;
        }
        Measure.Print("start to first picture, bare window", bare.Value, "ms");
        Measure.AtMost(1.3, "start to first picture in the engine", engine.Value / bare.Value, "times as long");
    }

    /// <summary>What the started processes do: show one picture and end.</summary>
    public static int Show(string what) => what == "bare" ? ShowBare() : Window.Run(new OnePicture());

    public static double? Best(string what)
    {
        var best = double.MaxValue;
        for (var i = 0; i < Starts; i++)
        {
            var start = Stopwatch.GetTimestamp();
            using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [nameof(StartCost), nameof(Show), what]) { RedirectStandardError = true })!;
            process.WaitForExit();
            if (process.ExitCode == NoDisplay)
                return null;
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return best;
    }

    public static unsafe int ShowBare(Action? whileOpen = null)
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
        whileOpen?.Invoke();
        SDL_Quit();
        return 0;
    }

    sealed class OnePicture : Setup
    {
        public override string Name => "Cellora";

        public override void OpenFirstScene()
        {
            Scenes.Add(new Camera { Background = Color.Hex("#008080") });
            Scenes.Add(new Canvas()).Add(new Cover { Color = Color.Hex("#FFA500"), HoleSize = 400 });
            Scenes.Current.Add(new EndOnSecondFrame());
        }
    }

    sealed class EndOnSecondFrame : Component
    {
        protected internal override void OnFrame()
        {
            if (Clock.Frame > 1)
                Environment.Exit(0); // the first picture is up; how the game says goodbye is not measured here
        }
    }
}
