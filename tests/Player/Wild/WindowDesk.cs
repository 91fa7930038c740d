using System.Numerics;
using SDL;
using static System.FormattableString;
using static SDL.SDL3;

namespace Cellora.Playing;

/// <summary>
/// Everything that the wild player does goes through the real window's queue, and the window really changes its size. Drawing
/// is what takes time, so only some frames are drawn: the first of each screen that comes up, and one in so many others.
/// </summary>
sealed class WindowDesk : WildDesk
{
    const int DrawEvery = 200;

    readonly string window = Finish(Tool.SearchWindow);
    readonly Dictionary<string, int> visits = [];
    string screen = "";
    int frames;

    /// <summary>Out of the way, or a window that grows under it would hear of it at no certain time.</summary>
    public WindowDesk() => Finish(static () => Tool.Do("mousemove", "0", "0"));

    /// <summary>The system's mouse is moved, and every frame is drawn. That is a hundred times as slow.</summary>
    public bool HasRealMouse { get; set; }

    /// <summary>Those that have reached the window.</summary>
    public int RealPresses { get; private set; }

    public int Pictures { get; private set; }

    public override void Open() => Resize(Screen.Width, Screen.Height);

    public override void BeginFrame()
    {
        Window.ReadEvents();
        (var before, screen) = (screen, WildWatch.ScreenOnTop);
        var isNew = screen != before && BitOperations.IsPow2(visits[screen] = visits.GetValueOrDefault(screen) + 1);
        Window.BeginFrame(isDrawn: ++frames % DrawEvery == 0 || isNew || HasRealMouse);
    }

    public override void EndFrame()
    {
        Window.EndFrame();
        Pictures += Renderer.HasDrawn ? 1 : 0;
    }

    public override void Move(Vector2 place) => Point(place, WindowQueue.Move);

    public override void Press(Vector2 place)
    {
        Point(place, WindowQueue.Press, "mousedown", "1");
        if (!HasRealMouse)
            return;
        SDL_PumpEvents();
        RealPresses += SDL_HasEvent(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN) ? 1 : 0;
    }

    public override void Release(Vector2 place) => Point(place, WindowQueue.Release, "mouseup", "1");

    public override void Scroll(Vector2 notches) => WindowQueue.Scroll(notches);

    public override void KeyDown(Key key) => WindowQueue.KeyDown(key);

    public override void KeyUp(Key key) => WindowQueue.KeyUp(key);

    public override void Type(string text) => WindowQueue.Type(text);

    /// <summary>The system takes its time. A display that is too small for the size never gives it.</summary>
    public override void Resize(int width, int height)
    {
        Window.Resize(width, height);
        SDL_Rect display;
        unsafe { SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &display); }
        if (display is { w: >= Wild.DisplayWidth, h: >= Wild.DisplayHeight })
            RealWait.Until(Invariant($"a window of {width} by {height}"), () =>
            {
                Window.ReadEvents();
                return (Screen.Width, Screen.Height) == (width, height);
            });
    }

    public override void Minimise() => Tell(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST, SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED);

    public override void Restore() => Tell(SDL_EventType.SDL_EVENT_WINDOW_RESTORED, SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED);

    public void Photograph(string file)
    {
        Window.BeginFrame();
        Renderer.Draw();
        Window.EndFrame();
        Finish(() => Tool.Look(window, file));
    }

    static void Tell(params SDL_EventType[] events)
    {
        Array.ForEach(events, WindowQueue.Tell);
        Window.ReadEvents();
    }

    void Point(Vector2 place, Action<Vector2> queue, params string[] button)
    {
        var inside = Vector2.Clamp(place, Vector2.One, Screen.Size - Vector2.One);
        if (HasRealMouse)
            Finish(() => Tool.Do([.. Mouse.Way(window, inside), .. button]));
        else
            queue(place);
    }

    /// <summary>No frame runs meanwhile, so the game's time stands still.</summary>
    static string Finish(Func<Task<string>> tool) => Task.Run(tool).GetAwaiter().GetResult();
}
