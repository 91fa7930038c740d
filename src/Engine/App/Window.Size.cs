using static SDL.SDL3;

namespace Cellora.Engine;

public static unsafe partial class Window
{
    /// <summary>In points of the system; on a small display it shrinks and keeps its shape.</summary>
    public static void Resize(int width, int height)
    {
        if (window == null)
            return;
        SDL.SDL_Rect room;
        var part = SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &room)
            ? Math.Min(1, Math.Min(room.w / (float)width, room.h * PartOfDisplay / height))
            : 1;
        SDL_SetWindowSize(window, (int)(width * part), (int)(height * part));
        SDL_SetWindowPosition(window, (int)SDL_WINDOWPOS_CENTERED, (int)SDL_WINDOWPOS_CENTERED);
        SDL_SyncWindow(window);
        FollowSize();
    }
}
