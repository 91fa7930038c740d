using System.Numerics;

namespace Cellora.Engine;

// Where the pointer is, seen from an element.
partial class Element
{
    /// <summary>
    /// Catches the pointer, so that nothing below gets it, even when it is faded out. An element that handles pointer events does so
    /// by itself. One that is not <see cref="Graphic.Visible"/> catches nothing.
    /// </summary>
    public bool CatchesPointer { get; set; }

    /// <summary>A point of the screen in the space of this element, through the camera that draws it.</summary>
    public Vector2 FromScreen(Vector2 point) => FromWorld(HitTest.ToWorld(point, FindCamera()));

    /// <summary>A point of this element's space on the screen, in pixels from the lower left corner.</summary>
    public Vector2 ToScreen(Vector2 local) => FindCamera() is { } camera
        ? camera.WorldToScreen(ToWorld(local))
        : ToWorld(local) * Screen.UnitsPerWorld * Screen.Scale + Screen.Size / 2;

    /// <summary>False for what has no size or is scaled to nothing.</summary>
    internal bool Covers(Vector2 world) =>
        Rect is { Width: > 0, Height: > 0 } && World.GetDeterminant() != 0 && Holds(FromWorld(world));

    /// <summary>Whether a point of its own space belongs to it. A shape may leave its corners to its neighbours.</summary>
    protected virtual bool Holds(Vector2 point) => Rect.Contains(point);

    /// <summary>The outermost canvas around it; none for what stands in the world by itself.</summary>
    internal Canvas? FindCanvas()
    {
        Canvas? canvas = null;
        for (SceneObject? above = this; above is not null; above = above.Parent)
            canvas = above as Canvas ?? canvas;
        return canvas;
    }

    /// <summary>The one of its canvas; without a canvas the main one.</summary>
    Camera? FindCamera() => FindCanvas() is { } canvas ? canvas.Camera : Camera.Main;
}
