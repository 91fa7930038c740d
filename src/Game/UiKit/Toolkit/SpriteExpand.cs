using System.Numerics;

namespace Cellora;

/// <summary>
/// Lets the frame of the sprite that it sits on keep its breadth when that is scaled. Commit again after each change.
/// </summary>
sealed class SpriteExpand : Component
{
    /// <summary>What lies within the frame, as a part of what is shown.</summary>
    public Rect marginRate = new(0.1f, 0.1f, 0.8f, 0.8f);

    /// <summary>The part of the picture that is shown.</summary>
    public Rect uvRate = new(0, 0, 1, 1);

    public void Commit()
    {
        if (Owner is not Sprite { Image: not null } sprite)
            return;
        var (area, toPicture) =
            (sprite.NaturalBounds, Matrix3x2.CreateScale(uvRate.Size) * Matrix3x2.CreateTranslation(uvRate.Min));
        sprite.Pieces = Array.ConvertAll(
            SpriteGeomGen.Sliced(area, area.Size / Vector2.Abs(sprite.ScaleXY), marginRate),
            piece => piece with { Part = piece.Part.Transform(toPicture) });
    }

    protected override void OnStarted() => Commit();
}
