using System.Numerics;

namespace Cellora;

/// <summary>A picture in the world that takes any size without stretching its frame.</summary>
sealed class SlicedSprite(string picture) : Sprite(picture)
{
    /// <summary>In the units of the drawing.</summary>
    public Vector2 Dimensions { get; set => Change(ref field, value); }

    /// <summary>How broad the frame is on the left and below, as a part of the picture.</summary>
    public Vector2 BorderBottomLeft { get; set => Change(ref field, value); }

    public Vector2 BorderTopRight { get; set => Change(ref field, value); }

    /// <summary>The point of it that stands at its place.</summary>
    public Align Anchor { get; set => Change(ref field, value); } = Align.Center;

    /// <summary>Repeats edges and middle instead of stretching them.</summary>
    public bool IsTiled { get; set => Change(ref field, value); }

    /// <summary>Grows until no tile is cut.</summary>
    public bool IsFit { get; set => Change(ref field, value); }

    void Change<T>(ref T setting, T value)
    {
        setting = value;
        Build();
    }

    void Build()
    {
        if (Image is null)
            return;
        var (natural, size) = (Image.Size / Screen.UnitsPerWorld, Dimensions / Screen.UnitsPerWorld);
        var middle = Rect.Between(BorderBottomLeft, Vector2.One - BorderTopRight);
        if (IsTiled && IsFit)
            size = SpriteGeomGen.Fitted(size, natural, middle);
        var corner = -size * new Vector2((int)Anchor % 3 / 2f, 1 - (int)Anchor / 3 / 2f);
        var area = Rect.Between(corner, corner + size);
        Pieces =
            IsTiled ? SpriteGeomGen.SetTileSlicedSpriteGeom(area, natural, middle) : SpriteGeomGen.Sliced(area, natural, middle);
    }
}
