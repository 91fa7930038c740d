using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Cellora.Engine;

/// <summary>The game's window and the loop that runs its frames.</summary>
[OutlivesReset]
public static unsafe partial class Window
{
    const int IconSize = 128;

    /// <summary>Frames in a second while nobody can see them.</summary>
    const int HiddenRate = 10;

    /// <summary>Frames in a second while nothing stirs; none of them is drawn.</summary>
    const int CalmRate = 10;

    static SDL_Window* window;
    static WindowSurface surface = null!;
    static Setup game = null!;
    static long lastFrame;

    /// <summary>The most frames in a second; 0 follows the display.</summary>
    public static int FrameRate { get; set; }

    /// <summary>The player can't make the window smaller, in points of the system.</summary>
    public static Vector2 MinSize
    {
        get;
        set
        {
            field = value;
            if (window != null)
                SDL_SetWindowMinimumSize(window, (int)value.X, (int)value.Y);
        }
    } = new(240, 360);

    /// <summary>Opens the window, runs the game until it ends and returns its exit code.</summary>
    public static int Run(Setup setup)
    {
        App.Name = setup.Name;
        NativeHeap.KeepSmall();
        if (HeldFolder.TryTake(Device.DataFolder))
        {
            Preferences.LoadAhead(); // while the window opens
            CodeProfile.Start(Device.DataFolder);
        }
        else
        {
            setup = new SecondStart(setup.Name);
            Preferences.UseMemory();
        }
        game = setup;
        SetHints();
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            Log.Error($"There is no display to open a window on: {SDL_GetError()}");
            return 1;
        }

        SDL_SetAppMetadata(setup.Name, (string?)null, (string?)null);
        SDL_AddEventWatch(&KeepDrawing, 0);
        SDL_SetX11EventHook(&SeeKey, 0);
        using var ended = EndOn(PosixSignal.SIGTERM);
        using var interrupted = EndOn(PosixSignal.SIGINT);
        using var hungUp = EndOn(PosixSignal.SIGHUP);
        Open(setup.Name);
        SpeakLikeTheSystem();
        App.Start(setup);
        ShowFirstFrame();
        Sounds.Open(); // after the first picture, which does not wait for the sound system
        Device.AskForMotion();
        while (App.IsRunning)
        {
            ReadEvents();
            RunFrame();
            FollowPlace();
            Tidying.AfterFrame();
            Rest();
        }
        KeepPlace();
        Sounds.Close(); // before the pause that ends the game: now they can still die away
        App.End();
        Close();
        return App.ExitCode;
    }

    /// <summary>A system that shuts down, Ctrl+C, or a terminal that is closed: the game says goodbye, and asks nothing.</summary>
    static PosixSignalRegistration EndOn(PosixSignal signal) => PosixSignalRegistration.Create(signal, static context =>
    {
        context.Cancel = true;
        Frames.Post(static () => App.Quit());
    });

    static void SetHints()
    {
        // Whoever thinks about a move for long may be gone: then the display may sleep.
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        // A button lights up under the pointer in a window behind others too, so its click counts.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        // It takes a press for none if the last release never came, as when a window is minimised under a held button. But it tells of
        // such a press as if the mouse were a finger.
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "1"u8);
        // By this extension X11 tells of each press twice, and of one that ends at once as two clicks.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2"u8, "0"u8);
        // A field shows what an input method is composing; the system shows the list to choose from.
        if (CanCompose())
            SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        // Without Num Lock the number pad moves the caret. A Mac has no Num Lock: its pad always types digits. The other two options are
        // what holds without this line.
        if (!OperatingSystem.IsMacOS())
            SDL_SetHint(SDL_HINT_KEYCODE_OPTIONS, "hide_numpad,french_numbers,latin_letters"u8);
    }

    static void Open(string title)
    {
        var area = ChooseArea();
        var state = (place.IsMaximised ? Maximised : 0) | (place.IsFullScreen ? FullScreen : 0);
        window = WindowSurface.Open(title, area, state, out surface);
        MinSize = MinSize;
        FollowSize();
    }

    /// <summary>The first frame is drawn before the window is there, and once more into it: nobody sees it empty.</summary>
    static void ShowFirstFrame()
    {
        lastFrame = Stopwatch.GetTimestamp();
        RunFrame();
        SDL_ShowWindow(window);
        FollowSize();
        Renderer.Draw(surface.Canvas);
        surface.Present();
        game.OnShown();
        SetIcon();
    }

    static void RunFrame()
    {
        var now = Stopwatch.GetTimestamp();
        var seconds = (float)Stopwatch.GetElapsedTime(lastFrame, now).TotalSeconds;
        lastFrame = now;
        BeginFrame();
        game.Step(seconds);
        EndFrame();
    }

    /// <summary>Apart from <see cref="RunFrame"/>, so that a test can run frames at its own pace and draw only some.</summary>
    internal static void BeginFrame(bool isDrawn = true)
    {
        if (surface.IsLost)
            RenewSurface();
        Renderer.Target = isDrawn && !App.IsPaused ? surface.Canvas : null;
    }

    internal static void EndFrame()
    {
        FollowTyping();
        if (Renderer.HasDrawn)
            surface.Present();
    }

    /// <summary>The display sets the pace. Where it doesn't, or where the game wants fewer frames, the loop sleeps.</summary>
    static void Rest()
    {
        var rate = App.IsPaused ? HiddenRate : App.IsCalm ? CalmRate : DisplayRate();
        if (FrameRate > 0)
            rate = Math.Min(rate, FrameRate);
        var left = 1.0 / rate - Stopwatch.GetElapsedTime(lastFrame).TotalSeconds;
        if (App.IsPaused || App.IsCalm)
            SDL_WaitEventTimeout(null, (int)(Math.Max(left, 0) * 1000)); // so that it is there at once when it is wanted again
        else if (!Renderer.HasDrawn)
            SDL_DelayNS((ulong)(Math.Max(left, 0) * 1e9)); // a precise sleep spins at its end, and nobody sees this frame
        else if (left >= 0.1 / rate) // less is the display's own rhythm
            SDL_DelayPrecise((ulong)(left * 1e9));
    }

    /// <summary>The game changes no display's mode, so the desktop's is the current one.</summary>
    static float DisplayRate()
    {
        var mode = SDL_GetDesktopDisplayMode(SDL_GetDisplayForWindow(window));
        return mode is not null && mode->refresh_rate > 0 ? mode->refresh_rate : 60;
    }

    static void FollowSize()
    {
        int width, height;
        if (!SDL_GetWindowSizeInPixels(window, &width, &height))
            return;
        surface.Resize(width, height);
        if (Renderer.Target is not null)
            Renderer.Target = surface.Canvas; // in the middle of a frame it would draw on the one that is gone
        Screen.Resize(width, height, SDL_GetWindowPixelDensity(window));
    }

    static void RenewSurface()
    {
        Log.Warning("The graphics card has lost the window's picture. It is drawn anew.");
        surface = surface.Renew();
        FollowSize();
        Renderer.Forget();
    }

    static void SetIcon()
    {
        if (!Resources.Has("sprites/icon"))
            return;
        using var icon = Sprites.Find("icon")!.ToBitmap(IconSize);
        var pixels = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, icon.GetPixels(), icon.RowBytes);
        SDL_SetWindowIcon(window, pixels);
        SDL_DestroySurface(pixels);
    }

    static void Close()
    {
        surface.Dispose();
        SDL_DestroyWindow(window);
        window = null;
        SDL_Quit();
    }
}
