using System.Numerics;
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>Looks straight at the world and sees what lies on its layers. Several may look at once, composited by depth.</summary>
public sealed class Camera(string name = "camera") : SceneObject(name)
{
    public const string MainTag = "MainCamera";

    /// <summary>The first active camera with the tag "MainCamera"; "none" is a legal answer.</summary>
    public static Camera? Main => Scenes.FindAll<Camera>().Find(static camera => camera.Tag == MainTag && camera.Enabled);

    float? size;

    /// <summary>Half of the height it sees, in world units. As long as nobody sets it, it grows with the window as a canvas does.</summary>
    public float Size
    {
        get => size ?? Screen.Units.Y / Screen.UnitsPerWorld / 2;
        set
        {
            size = value;
            Canvas.TouchAll();
        }
    }

    /// <summary>Cameras with a greater depth draw above the others.</summary>
    public float Depth { get; set; }

    /// <summary>With an order it draws among the canvases that have no camera, not below them: a world inside a popup.</summary>
    public int? Order { get; set; }

    public bool Enabled { get; set; } = true;

    /// <summary>One bit for each layer that it sees.</summary>
    public uint Mask { get; set; } = uint.MaxValue;

    /// <summary>The colour behind everything; without one it draws over what is there.</summary>
    public Color? Background { get; set; }

    public static float Aspect => Screen.Width / (float)Screen.Height;

    /// <summary>What it sees of the world.</summary>
    public Rect View => Rect.Around(new(WorldPosition.X, WorldPosition.Y), new(2 * Size * Aspect, 2 * Size));

    /// <summary>From a place on the screen, in pixels from its lower left corner, into the world.</summary>
    public Vector2 ScreenToWorld(Vector2 point) => ViewportToWorld(point / Screen.Size);

    public Vector2 WorldToScreen(Vector2 point) => WorldToViewport(point) * Screen.Size;

    /// <summary>From (0, 0) at the lower left to (1, 1) at the upper right.</summary>
    public Vector2 ViewportToWorld(Vector2 point) => View.Min + point * View.Size;

    public Vector2 WorldToViewport(Vector2 point) => (point - View.Min) / View.Size;

    /// <summary>Draws what it sees now into the lower left corner of a picture, also while it is not enabled.</summary>
    public void Render(SKBitmap target, int width, int height)
    {
        if (width < 1 || height < 1 || target.Width < width || target.Height < height)
            throw new ArgumentException($"A picture of {target.Width} x {target.Height} has no room for {width} x {height}.");

        using var corner = new SKBitmap();
        target.ExtractSubset(corner, SKRectI.Create(0, target.Height - height, width, height));
        using var canvas = new SKCanvas(corner);
        Renderer.Draw(canvas, this, new(width, height));
    }

    /// <summary>Its canvases go along.</summary>
    protected internal override void Touch()
    {
        base.Touch();
        Canvas.TouchAll();
    }
}
