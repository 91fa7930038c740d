using System.Numerics;

namespace Cellora.Engine;

/// <summary>The window's inner size, in pixels of the frame buffer; the origin is its lower left corner.</summary>
public static class Screen
{
    /// <summary>The smallest canvas: a layout can rely on this much room.</summary>
    public static readonly Vector2 Reference = new(640, 960);

    /// <summary>Canvas units in one unit of the world.</summary>
    public const float UnitsPerWorld = 48;

    public static int Width { get; private set; } = 640;

    public static int Height { get; private set; } = 960;

    /// <summary>Pixels for each point of the system: 2 on a high-density display.</summary>
    public static float Density { get; private set; } = 1;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Pixels for one canvas unit.</summary>
    public static float Scale => Math.Max(Math.Min(Width / Reference.X, Height / Reference.Y), 0.0001f);

    /// <summary>The size of a canvas: at least <see cref="Reference"/>, more on the side where the window has room.</summary>
    public static Vector2 Units => Size / Scale;

    /// <summary>The part that no camera hole or system bar covers. On a desktop that is all of it.</summary>
    public static Rect SafeArea => new(Insets.Left, Insets.Bottom, Width - Insets.Sum.X, Height - Insets.Sum.Y);

    /// <summary>The pixels that are covered at each edge. Tests and samples set them; it counts as a change of size.</summary>
    public static Padding Insets
    {
        get;
        set
        {
            field = value;
            Resized.Raise(Size);
        }
    }

    /// <summary>A window has no way up but its shape.</summary>
    public static bool IsPortrait => Height >= Width;

    /// <summary>Raised after the size has changed; canvases have their new size by then.</summary>
    public static OrderedEvent<Vector2> Resized { get; } = new("Resize listener");

    /// <summary>The window calls this when it changes. Without a window, the gallery and tests choose the size here.</summary>
    public static void Resize(int width, int height, float density = 1)
    {
        (width, height) = (Math.Max(width, 1), Math.Max(height, 1));
        if ((width, height, density) == (Width, Height, Density))
            return;
        (Width, Height, Density) = (width, height, density);
        Canvas.TouchAll();
        Resized.Raise(Size);
    }

    internal static void Reset()
    {
        Resized.Clear();
        (Width, Height, Density, Insets) = (640, 960, 1, 0);
    }
}
