using System.Numerics;

namespace Cellora;

/// <summary>
/// Cuts a picture into nine regions and lays them out over a larger area. Corners keep their size; what lies between them is
/// stretched, or repeated as tiles.
/// </summary>
static class SpriteGeomGen
{
    /// <param name="natural">The size of the picture itself, in the units of the area.</param>
    /// <param name="middle">What lies between the corners, from (0, 0) to (1, 1).</param>
    public static SpritePiece[] Sliced(Rect area, Vector2 natural, Rect middle) => Regions(area, natural, middle);

    /// <summary>How many tiles fit between the corners, across and up. The last ones may be parts of a tile.</summary>
    public static Vector2 GetTileSlicedSpriteGeomDesc(Vector2 size, Vector2 natural, Rect middle) =>
        Vector2.Max((size - natural * (Vector2.One - middle.Size)) / (natural * middle.Size), Vector2.Zero);

    /// <summary>The next larger size at which no tile is cut.</summary>
    public static Vector2 Fitted(Vector2 size, Vector2 natural, Rect middle)
    {
        var tiles = GetTileSlicedSpriteGeomDesc(size, natural, middle);
        return natural * (Vector2.One - middle.Size + new Vector2(Whole(tiles.X), Whole(tiles.Y)) * middle.Size);
    }

    /// <summary>Like <see cref="Sliced"/>, with tiles. The last of each row and column shows the start of its picture.</summary>
    public static SpritePiece[] SetTileSlicedSpriteGeom(Rect area, Vector2 natural, Rect middle) =>
        [.. Regions(area, natural, middle).SelectMany(region => FillTileSlicedSpriteRect(region, region.Part.Size * natural))];

    static IEnumerable<SpritePiece> FillTileSlicedSpriteRect(SpritePiece region, Vector2 tile)
    {
        var tiles = region.Place.Size / tile;
        for (var row = 0; row < Whole(tiles.Y); row++)
            for (var column = 0; column < Whole(tiles.X); column++)
            {
                var at = new Vector2(column, row);
                var corner = region.Place.Min + at * tile;
                var whole = region with { Place = Rect.Between(corner, corner + tile) };
                yield return whole.Cut(Vector2.Min(tiles - at, Vector2.One));
            }
    }

    /// <summary>Row by row from the lower left, without those that have no room or no picture.</summary>
    static SpritePiece[] Regions(Rect area, Vector2 natural, Rect middle)
    {
        Vector2[] cuts = [Vector2.Zero, middle.Min, middle.Max, Vector2.One];
        Vector2[] edges = [area.Min, area.Min + natural * middle.Min, area.Max - natural * (Vector2.One - middle.Max), area.Max];
        return
        [
            .. Enumerable.Range(0, 9)
                .Select(i => new SpritePiece(Cell(edges, i % 3, i / 3), Cell(cuts, i % 3, i / 3)))
                .Where(static piece => piece is { Place: { Width: > 0, Height: > 0 }, Part: { Width: > 0, Height: > 0 } }),
        ];
    }

    static Rect Cell(Vector2[] lines, int column, int row) =>
        new(lines[column].X, lines[row].Y, lines[column + 1].X - lines[column].X, lines[row + 1].Y - lines[row].Y);

    /// <summary>Rounds up, but not for the last digit of a quotient.</summary>
    static int Whole(float tiles) => float.IsFinite(tiles) ? (int)MathF.Ceiling(tiles - 0.001f) : 0;
}
