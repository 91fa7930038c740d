using static SDL.SDL3;

namespace Cellora.Engine;

public static unsafe partial class Window
{
    /// <summary>
    /// For tools and tests, in points of the system; on a small display it shrinks and keeps its shape. The next run opens as the
    /// player has left the window before.
    /// </summary>
    public static void Resize(int width, int height)
    {
        if (window == null)
            return;
        isSized = true;
        SDL_SetWindowFullscreen(window, false);
        SDL_RestoreWindow(window);
        SDL.SDL_Rect room;
        var part = SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &room)
            ? Math.Min(1, Math.Min(room.w / (float)width, room.h * WindowPlace.PartOfDisplay / height))
            : 1;
        SDL_SetWindowSize(window, (int)(width * part), (int)(height * part));
        SDL_SetWindowPosition(window, (int)SDL_WINDOWPOS_CENTERED, (int)SDL_WINDOWPOS_CENTERED);
        SDL_SyncWindow(window);
        FollowSize();
    }

    /// <summary>It may be minimised, or behind others: a taskbar closes it there too.</summary>
    static void Present()
    {
        if ((SDL_GetWindowFlags(window) & Unseen) != 0)
            SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }
}
