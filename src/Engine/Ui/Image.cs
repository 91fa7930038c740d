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
            picture = value;
            Drawing = value.Length > 0 ? Sprites.Find(value) : null;
            Parent?.OnChildrenChanged();
        }
    }

    public SpriteImage? Drawing { get; private set; }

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
        painter.Canvas.ClipRect(new(area.Left, area.Bottom, area.Left + area.Width * fill, area.Top));
        Draw(painter, Drawing, area);
        painter.Canvas.Restore();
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
