using System.Numerics;

namespace Cellora.Engine;

/// <summary>
/// The ground of an interface: it covers what its camera sees, or the whole window above all cameras when it has none. It stands in
/// the one world that everything shares, and its size is right from its creation on.
/// </summary>
public class Canvas(string name = "canvas") : Element(name)
{
    Camera? camera;

    /// <summary>The camera that draws it; without one, or with one that is gone, it lies above all cameras.</summary>
    public Camera? Camera
    {
        get
        {
            if (camera is { IsDestroyed: true })
                Camera = null;
            return camera;
        }
        set { camera = value; Touch(); }
    }

    /// <summary>Its smallest size: it is larger on the side where the window has room.</summary>
    public Vector2 Reference
    {
        get;
        set { field = value; Touch(); }
    } = Screen.Reference;

    /// <summary>Pixels of the screen for one unit of this canvas.</summary>
    public float PixelsPerUnit => Math.Max(Math.Min(Screen.Width / Reference.X, Screen.Height / Reference.Y), 0.0001f);

    internal static void TouchAll()
    {
        foreach (var canvas in Scenes.FindAll<Canvas>(inactive: true))
            canvas.Touch();
    }

    protected override void Resolve(ref Vector2 place, ref Vector2 scale)
    {
        if (Parent is Element)
        {
            base.Resolve(ref place, ref scale); // a canvas inside another one only has its own order
            return;
        }

        SizeDelta = Screen.Size / PixelsPerUnit;
        base.Resolve(ref place, ref scale);
        var (centre, half) = Camera is { } seen
            ? (new Vector2(seen.WorldPosition.X, seen.WorldPosition.Y), seen.Size)
            : (Vector2.Zero, Screen.Units.Y / Screen.UnitsPerWorld / 2);
        place = Parent?.FromWorld(centre) ?? centre;
        scale = new Vector2(half * 2 / Size.Y) / (Parent?.WorldScale ?? Vector2.One);
    }
}
