using System.Numerics;

namespace Cellora.Engine;

/// <summary>A picture in an interface. A new one has the size of its drawing.</summary>
public class Image : Element
{
    string picture = "";
    ImageKind? kind;
    float fill = 1;

    public Image(string picture = "") : base(picture)
    {
        Picture = picture;
        SetNativeSize();
    }

    /// <summary>The picture's name; empty for none, which draws nothing. Another picture takes the size that is there.</summary>
    public string Picture
    {
        get => picture;
        set
        {
            if (picture == value)
                return;
            Drawing = value.Length > 0 ? Sprites.Find(value) : null;
            picture = value; // also when there is no such drawing
        }
    }

    public SpriteImage? Drawing
    {
        get;
        set
        {
            (field, picture) = (value, value?.Name ?? "");
            Parent?.OnChildrenChanged();
        }
    }

    /// <summary>As long as nobody sets it, a drawing with a frame is sliced and any other is simple.</summary>
    public ImageKind Kind
    {
        get => kind ?? (Drawing is { } drawing && drawing.Middle.Size != drawing.Size ? ImageKind.Sliced : ImageKind.Simple);
        set => kind = value;
    }

    /// <summary>How much of it shows, from the left: 0 nothing, 1 all.</summary>
    public float Fill
    {
        get => fill;
        set => fill = Math.Clamp(value, 0, 1);
    }

    /// <summary>It fills like a clock, from the top, and not from the left.</summary>
    public bool FillsRound { get; set; }

    /// <summary>Stays as wide for its height as the drawing is, in the middle of its rectangle.</summary>
    public bool KeepAspect { get; set; }

    public override Vector2 PreferredSize => Drawing?.Size ?? base.PreferredSize;

    public void SetNativeSize()
    {
        if (Drawing is not null)
            Size = Drawing.Size;
    }

    protected internal override void Draw(Painter painter)
    {
        if (Drawing is null || fill <= 0)
            return;

        var area = Area(Drawing);
        if (fill >= 1)
        {
            Draw(painter, Drawing, area);
            return;
        }

        painter.Canvas.Save();
        if (FillsRound)
            ClipWedge(painter, area);
        else
            painter.Canvas.ClipRect(new(area.Left, area.Bottom, area.Left + area.Width * fill, area.Top));
        Draw(painter, Drawing, area);
        painter.Canvas.Restore();
    }

    void ClipWedge(Painter painter, Rect area)
    {
        var round = area.Grow(Math.Max(area.Width, area.Height)); // reaches beyond the corners
        using var wedge = new SkiaSharp.SKPathBuilder();
        wedge.MoveTo(area.Center.X, area.Center.Y);
        wedge.ArcTo(new(round.Left, round.Bottom, round.Right, round.Top), 90, -360 * fill, forceMoveTo: false);
        using var path = wedge.Detach();
        painter.Canvas.ClipPath(path, antialias: true);
    }

    Rect Area(SpriteImage drawing)
    {
        if (!KeepAspect)
            return Rect;
        var room = Rect;
        var scale = room.Size / drawing.Size;
        return Rect.Around(room.Center, drawing.Size * Math.Min(scale.X, scale.Y));
    }

    void Draw(Painter painter, SpriteImage drawing, Rect area)
    {
        switch (Kind)
        {
            case ImageKind.Sliced:
                painter.Sliced(drawing, area, Color);
                break;
            case ImageKind.Tiled:
                Tile(painter, drawing, area);
                break;
            default:
                painter.Picture(drawing, area, Color);
                break;
        }
    }

    void Tile(Painter painter, SpriteImage drawing, Rect area)
    {
        var size = drawing.Size;
        for (var top = area.Top; top > area.Bottom; top -= size.Y)
            for (var left = area.Left; left < area.Right; left += size.X)
            {
                var (width, height) = (Math.Min(size.X, area.Right - left), Math.Min(size.Y, top - area.Bottom));
                painter.Picture(drawing, new(0, size.Y - height, width, height), new(left, top - height, width, height), Color);
            }
    }
}
