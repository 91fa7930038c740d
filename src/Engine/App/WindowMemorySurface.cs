/*
 * Skia paints straight into an SDL surface that is made anew for each size, and Present copies it
 * to the window's own surface and shows that.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Cellora.Engine;

/// <summary>Draws into memory, which the system copies to the window.</summary>
sealed unsafe class WindowMemorySurface(SDL_Window* window) : WindowSurface(window)
{
    SDL_Surface* pixels;

    public override void Present()
    {
        var shown = SDL_GetWindowSurface(Window);
        if (shown is not null)
            SDL_BlitSurface(pixels, null, shown, null);
        if (HasDisplay)
            SDL_UpdateWindowSurface(Window);
    }

    public override void Dispose()
    {
        // The Skia surface goes first: it draws into these pixels without owning them.
        base.Dispose();
        SDL_DestroySurface(pixels);
    }

    protected override SKSurface Create(int width, int height)
    {
        if (pixels is not null)
            SDL_DestroySurface(pixels);
        // In little-endian memory its bytes lie as B, G, R, X, which Skia's Bgra8888 matches.
        pixels = SDL_CreateSurface(width, height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
        return SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque), pixels->pixels, pixels->pitch);
    }
}
