using System.Numerics;
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>
/// Darkens everything below it but for a hole. Screens open and close through one that grows or shrinks, and a lesson points at things
/// with it.
/// </summary>
public class Cover : Element
{
    string picture = "";
    SpriteImage? image;

    public Cover(string name = "") : base(name) => (Anchor, Color) = (Anchor.Fill, Color.Black);

    public Hole Hole { get; set; } = Hole.Disc;

    /// <summary>Its greatest width; 0 covers everything.</summary>
    public float HoleSize { get; set; }

    /// <summary>Its middle, in the space of the cover.</summary>
    public Vector2 HoleCenter { get; set; }

    /// <summary>A hole of this size leaves nothing covered, whatever its shape.</summary>
    public float OpenSize => 2.4f * Math.Max(Width, Height);

    /// <summary>Its four corners lie in the hole, if that is in the middle. A disc or a hexagon leaves nothing covered then.</summary>
    public bool ShowsCorners => HoleSize > 0 && HoleShapes.Of(Hole).Contains(Width / 2 / HoleSize, Height / 2 / HoleSize);

    /// <summary>Cuts out the shape of this picture.</summary>
    public string Picture
    {
        get => picture;
        set
        {
            (picture, Hole) = (value, Hole.Picture);
            image = Sprites.Find(value);
        }
    }

    protected internal override void Draw(Painter painter)
    {
        var canvas = painter.Canvas;
        var area = new SKRect(Rect.Left, Rect.Bottom, Rect.Right, Rect.Top);
        var isOpen = Hole != Hole.None && HoleSize > 0;
        if (isOpen && Hole == Hole.Picture && image is not null)
        {
            canvas.SaveLayer(area, null);
            canvas.DrawRect(area, painter.Fill(Color));
            painter.Erase(image, Rect.Around(HoleCenter, image.Size * (HoleSize / image.Size.X)));
            canvas.Restore();
            return;
        }

        canvas.Save();
        canvas.ClipRect(area);
        if (isOpen)
        {
            canvas.Translate(HoleCenter.X, HoleCenter.Y);
            canvas.Scale(HoleSize);
            canvas.ClipPath(HoleShapes.Of(Hole), SKClipOperation.Difference, antialias: true);
        }
        canvas.DrawPaint(painter.Fill(Color));
        canvas.Restore();
    }
}
