using System.Numerics;

namespace Cellora;

/// <summary>Shows only as much of the sprite that it sits on as a value has come. Commit again after each change.</summary>
sealed class SpriteProgress : Component
{
    /// <summary>From the left, or from below.</summary>
    public enum eSTYLE { eLANDSCAPE, ePORTRAIT }

    public float max = 10;
    public float value = 10;

    IReadOnlyList<SpritePiece>? whole;

    public eSTYLE eStyle { get; set; }
    public float min { get; set; }

    public void Commit()
    {
        if (max == min || Owner is not Sprite { Image: not null } sprite)
            return;
        whole ??= sprite.Pieces ?? [SpritePiece.Whole(sprite.Bounds)];
        var part = Math.Clamp((value - min) / (max - min), 0, 1);
        var share = eStyle == eSTYLE.eLANDSCAPE ? new Vector2(part, 1) : new(1, part);
        sprite.Pieces = [.. whole.Select(piece => piece.Cut(share))];
    }

    protected override void OnStarted() => Commit();
}
