namespace Cellora;

/// <summary>
/// How a rounded rectangle is painted. One with a <see cref="Depth"/> stands on its side and casts a solid shadow.
/// </summary>
readonly record struct Surface(Color Face, float Radius, Color Side = default, float Depth = 0, Color Ring = default)
{
    public static readonly Surface Panel = new(Palette.Cream, 32, Palette.Clay, 8);
    public static readonly Surface Row = new(Palette.Cream, 24, Palette.Clay, 6);

    /// <summary>The player's own row among those of others.</summary>
    public static readonly Surface OwnRow = new(Palette.Lagoon, 24, Palette.Abyss, 6, Palette.Mist);

    /// <summary>A row that is locked, owned or done with.</summary>
    public static readonly Surface FlatRow = new(Palette.DeepWater, 24);

    public static readonly Surface Field = new(Palette.Linen, 16);

    /// <summary>A quiet ground on the night.</summary>
    public static readonly Surface Strip = new(Palette.Ink.Fade(0.45f), 24);

    const float ShadowDepth = 8;
    const float RingWidth = 3;

    bool IsCream => Face is { A: > 0.5f, R: > 0.7f, G: > 0.7f };

    /// <summary>
    /// Whether something lies on a light ground. Widgets choose their colours by it, so no layout has to tell them.
    /// </summary>
    public static bool IsCreamBelow(SceneObject thing)
    {
        for (var above = thing.Parent; above is not null; above = above.Parent)
            if (above is IGround ground)
                return ground.Surface.IsCream;
        return false;
    }

    /// <param name="painter">Of the element that has this surface.</param>
    /// <param name="area">Of the face at rest; side and shadow lie below it.</param>
    /// <param name="sunk">How far the face is pressed down.</param>
    public void Draw(Painter painter, Rect area, float sunk = 0)
    {
        var radius = Math.Min(Radius, Math.Min(area.Width, area.Height) / 2);
        if (Depth > 0)
        {
            Round(area, Depth + ShadowDepth, radius, painter.Fill(Palette.Shadow));
            Round(area, Depth, radius, painter.Fill(Side));
        }
        Round(area, sunk, radius, painter.Fill(Face));
        if (Ring.A > 0)
            Round(area.Grow(-RingWidth / 2), sunk, radius - RingWidth / 2, painter.Stroke(Ring, RingWidth));

        void Round(Rect shape, float down, float corner, SkiaSharp.SKPaint paint) =>
            painter.Canvas.DrawRoundRect(shape.X, shape.Y - down, shape.Width, shape.Height, corner, corner, paint);
    }
}
