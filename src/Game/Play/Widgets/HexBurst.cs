using System.Numerics;

namespace Cellora.Play;

/// <summary>Small tiles that ripple outwards from a prize, in the twelve directions of a cell, as soon as it is active.</summary>
sealed class HexBurst : Element
{
    const int Tiles = 12;
    const float Seconds = 0.6f;

    /// <param name="around">The width of what it surrounds.</param>
    public HexBurst(float around) : base("burst")
    {
        for (var i = 0; i < Tiles; i++)
        {
            var isCorner = i % 2 == 0;
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Tiles);
            Add(new Image
            {
                Drawing = SpriteCacheHelper.Get(BoxWidgetHandler.BlockName[i] + TileArt.Flat),
                Size = new(isCorner ? 32 : 20), KeepAspect = true,
                Offset = new Vector2(cos * 1.35f, sin * 0.88f) * around * (isCorner ? 0.6f : 0.52f),
            });
        }
        Add(new Spread());
    }

    sealed class Spread : Component
    {
        protected override void OnEnabled()
        {
            Owner.ScaleTo(1, Seconds, Ease.OutBack).From(0.4f);
            Owner.OpacityTo(1, Seconds / 2).From(0);
        }
    }
}
