using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Cellora.Engine;

/// <summary>Draws with the graphics card, through the window's GL context.</summary>
sealed unsafe class WindowCardSurface : WindowSurface
{
    const uint Rgba8 = 0x8058;

    /// <summary>The card holds all pictures that the engine keeps, and this much for letters, masks and layers.</summary>
    const long SpareMemory = 8 << 20;

    /// <summary>
    /// With stencils Skia draws odd shapes through multisampled sheets of 16 MB and more, too large to be kept for the next
    /// frame. Without, it makes triangles or a mask of them. Letters go onto sheets of 1 MB, and get another when one is full.
    /// </summary>
    static readonly GRContextOptions options = new() { AvoidStencilBuffers = true, GlyphCacheTextureMaximumBytes = 1 << 20 };

    readonly SDL_GLContextState* context;
    readonly GRContext card;
    readonly delegate* unmanaged<uint> askForReset;
    GRBackendRenderTarget? target;

    WindowCardSurface(SDL_Window* window, SDL_GLContextState* context, GRContext card) : base(window)
    {
        this.context = context;
        this.card = card;
        askForReset = (delegate* unmanaged<uint>)(SDL_GL_ExtensionSupported("GL_KHR_robustness"u8)
            ? SDL_GL_GetProcAddress("glGetGraphicsResetStatus"u8)
            : SDL_GL_ExtensionSupported("GL_ARB_robustness"u8) ? SDL_GL_GetProcAddress("glGetGraphicsResetStatusARB"u8) : 0);
    }

    /// <summary>A driver that restarts, or a computer that wakes up, may take everything from the card.</summary>
    public override bool IsLost => SDL_GL_GetCurrentContext() != context || (askForReset != null && askForReset() != 0);

    /// <summary>Has to come before the window: it is made for this kind of context.</summary>
    public static void Prepare()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_RESET_NOTIFICATION, (int)SDL_GL_CONTEXT_RESET_LOSE_CONTEXT);
    }

    public static WindowCardSurface? TryCreate(SDL_Window* window)
    {
        var context = SDL_GL_CreateContext(window);
        if (context is null)
        {
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_RESET_NOTIFICATION, (int)SDL_GL_CONTEXT_RESET_NO_NOTIFICATION);
            context = SDL_GL_CreateContext(window); // not every driver can tell of its resets
        }
        if (context is null)
            return null;

        SDL_GL_SetSwapInterval(1);
        // Asked for EGL functions too, the loader may find some that belong to no context, and Skia crashes in them.
        using var gl = GRGlInterface.Create(static name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        if (gl is not null && GRContext.CreateGl(gl, options) is { } card)
            return new(window, context, card);

        SDL_GL_DestroyContext(context);
        return null;
    }

    public override void Present()
    {
        Canvas.Flush();
        card.Flush();
        card.SetResourceCacheLimit(SpriteRasters.Bytes + SpareMemory);
        if (HasDisplay)
            SDL_GL_SwapWindow(Window);
    }

    public override void Dispose()
    {
        if (IsLost)
            card.AbandonContext();
        base.Dispose();
        SpriteRasters.Clear(); // their pixels lie on this card
        target?.Dispose();
        card.Dispose();
        SDL_GL_DestroyContext(context);
    }

    protected override SKSurface Create(int width, int height)
    {
        target?.Dispose();
        target = new(width, height, sampleCount: 0, stencilBits: 0, new GRGlFramebufferInfo(0, Rgba8));
        return SKSurface.Create(card, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }
}
