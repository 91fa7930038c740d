using System.Numerics;

namespace Cellora.Engine;

/// <summary>A picture that stands in the world, held at its middle. 48 units of its drawing are one unit of the world.</summary>
public class Sprite : Graphic
{
    string picture = "";

    public Sprite(string picture = "") : base(picture) => Picture = picture;

    /// <summary>The picture's name; empty for none.</summary>
    public string Picture
    {
        get => picture;
        set
        {
            picture = value;
            Image = value.Length > 0 ? Sprites.Find(value) : null;
        }
    }

    public SpriteImage? Image { get; set; }

    public override Rect Bounds => Rect.Around(Vector2.Zero, (Image?.Size ?? Vector2.Zero) / Screen.UnitsPerWorld);

    protected internal override void Draw(Painter painter)
    {
        if (Image is not null)
            painter.Picture(Image, Bounds, Color);
    }
}
