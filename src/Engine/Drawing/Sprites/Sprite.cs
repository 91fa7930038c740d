using System.Numerics;

namespace Cellora.Engine;

/// <summary>A picture that stands in the world, held at its middle. 48 units of its drawing are one unit of the world.</summary>
public class Sprite : Graphic
{
    string picture = "";
    Rect? covered;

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

    /// <summary>When there are any, they are drawn in the place of the whole picture.</summary>
    public IReadOnlyList<SpritePiece>? Pieces
    {
        get;
        set
        {
            field = value;
            covered = value?.Select(static piece => piece.Place).DefaultIfEmpty()
                .Aggregate(static (all, place) => all.Union(place));
        }
    }

    /// <summary>What the whole picture covers.</summary>
    public Rect NaturalBounds => Rect.Around(Vector2.Zero, (Image?.Size ?? Vector2.Zero) / Screen.UnitsPerWorld);

    public override Rect Bounds => covered ?? NaturalBounds;

    protected internal override void Draw(Painter painter)
    {
        if (Image is null)
            return;
        if (Pieces is not null)
            painter.Pieces(Image, Pieces, Color);
        else
            painter.Picture(Image, Bounds, Color);
    }
}
