using System.Numerics;

namespace Cellora;

/// <summary>The shadow of a picture, as large as their parent. Add it before the picture, so that it lies below.</summary>
sealed class DropShadow : Image
{
    public DropShadow(string picture, Vector2 distance) : base(picture) =>
        (Anchor, Offset, Color) = (Anchor.Fill, distance, Palette.Shadow);
}
