using System.Drawing;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Cellora.Engine;

/// <summary>What the window is painted on: the graphics card, or plain memory where there is none.</summary>
abstract unsafe partial class WindowSurface(SDL_Window* window) : IDisposable
{
    const SDL_WindowFlags Flags =
        SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;

    SKSurface? surface;
    int width;
    int height;

    public SKCanvas Canvas => surface!.Canvas;

    /// <summary>What was drawn is gone, and nothing more can be drawn here.</summary>
    public virtual bool IsLost => false;

    /// <summary>The end of a Wayland session takes the display along. A window that shows a picture then may wait for ever.</summary>
    public bool HasDisplay =>
        SDL_GetPointerProperty(SDL_GetWindowProperties(Window), SDL_PROP_WINDOW_WAYLAND_DISPLAY_POINTER, 0) is var display
        && (display == 0 || ErrorOf(display) == 0);

    protected SDL_Window* Window { get; } = window;

    /// <summary>Opens a hidden window with the best surface that this machine can offer.</summary>
    public static SDL_Window* Open(string title, Rectangle area, SDL_WindowFlags state, out WindowSurface surface)
    {
        WindowCardSurface.Prepare();
        var window = Create(title, area, Flags | state | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window is not null && WindowCardSurface.TryCreate(window) is { } card)
        {
            surface = card;
            return window;
        }

        Log.Warning($"Drawing without a graphics card: {SDL_GetError()}");
        if (window is not null)
            SDL_DestroyWindow(window);
        window = Create(title, area, Flags | state);
        if (window is null)
            throw new InvalidOperationException($"The system opens no window: {SDL_GetError()}");
        surface = new WindowMemorySurface(window);
        return window;
    }

    /// <summary>Another one for the same window, with the graphics card if that can still be had.</summary>
    public WindowSurface Renew()
    {
        Dispose();
        if (WindowCardSurface.TryCreate(Window) is { IsLost: false } card)
            return card;
        if (SDL_GetCurrentVideoDriver() != "wayland") // it has no other way to a window
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8); // or the pixels would go by the same card
        return new WindowMemorySurface(Window);
    }

    /// <summary>Shows what was drawn; waits for the display where it can.</summary>
    public abstract void Present();

    public void Resize(int newWidth, int newHeight)
    {
        if (surface is not null && (width, height) == (newWidth, newHeight))
            return;
        surface?.Dispose();
        (width, height) = (newWidth, newHeight);
        surface = Create(newWidth, newHeight);
    }

    public virtual void Dispose() => surface?.Dispose();

    protected abstract SKSurface Create(int width, int height);

    /// <summary>Moved only later, it would first appear on another display, and be cut to what that has room for.</summary>
    static SDL_Window* Create(string title, Rectangle area, SDL_WindowFlags flags)
    {
        var wish = SDL_CreateProperties();
        SDL_SetStringProperty(wish, SDL_PROP_WINDOW_CREATE_TITLE_STRING, title);
        SDL_SetNumberProperty(wish, SDL_PROP_WINDOW_CREATE_X_NUMBER, area.X);
        SDL_SetNumberProperty(wish, SDL_PROP_WINDOW_CREATE_Y_NUMBER, area.Y);
        SDL_SetNumberProperty(wish, SDL_PROP_WINDOW_CREATE_WIDTH_NUMBER, area.Width);
        SDL_SetNumberProperty(wish, SDL_PROP_WINDOW_CREATE_HEIGHT_NUMBER, area.Height);
        SDL_SetNumberProperty(wish, SDL_PROP_WINDOW_CREATE_FLAGS_NUMBER, (long)flags);
        var window = SDL_CreateWindowWithProperties(wish);
        SDL_DestroyProperties(wish);
        return window;
    }

    [LibraryImport("libwayland-client.so.0", EntryPoint = "wl_display_get_error")]
    private static partial int ErrorOf(nint display);
}
