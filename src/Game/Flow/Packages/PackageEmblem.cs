using System.Numerics;
using Cellora.Data;

namespace Cellora.Flow;

/// <summary>A block out of a package's own levels, by which the eye finds it again. A locked one is only a silhouette.</summary>
sealed class PackageEmblem : Element
{
    /// <summary>Five cells if it can, else rather fewer than more.</summary>
    const float BestCells = 4.6f;
    const float WidestCell = 42;

    static readonly string[] glazes = ["yellow", "green", "water", "orange", "violet", "pink", "sky", "red", "gold", "purple"];
    static readonly Coordinate grid = new();

    /// <summary>From the back to the front: how much of a cell's width each has, and how far down it lies.</summary>
    static readonly (float Width, float Down)[] layers = [(1.02f, 0.06f), (1.02f, 0), (0.92f, -0.02f), (0.86f, 0)];

    readonly HexShape[] shapes = [new(), new(), new(), new()];
    Vector2[] cells = [];
    Vector2 span;
    Color[] colors = [];

    public PackageEmblem() : base("emblem") => Size = new(100, 84);

    /// <param name="package">Gives the shape.</param>
    /// <param name="place">In the catalogue; neighbours get different colours.</param>
    public void Show(Package package, int place)
    {
        var level = package.levels[place % package.levels.Length];
        var piece = level.level.Take(level.blockcount).MinBy(static piece => Math.Abs(piece.Length - BestCells))!;
        var centres = Array.ConvertAll(BlockShape.Of(piece, level.width), static cell => grid.PuzzleToWorld(cell).AsVector2());
        var (min, max) = (centres.Aggregate(Vector2.Min), centres.Aggregate(Vector2.Max));
        cells = Array.ConvertAll(centres, centre => centre - (min + max) / 2);
        span = max - min + new Vector2(grid.sizeX, grid.sizeY);

        TileColors.TryFind("block_" + glazes[place % glazes.Length], out var glaze);
        colors = package.record.isLocked
            ? [Color.Clear, Palette.Tide.Fade(0.5f), Palette.Tide, Color.Clear]
            : Array.ConvertAll([glaze.Side, glaze.Seam, glaze.Light, glaze.Face], Color.Hex);
    }

    protected override void Draw(Painter painter)
    {
        var width = Math.Min(WidestCell, Math.Min(Width / span.X, Height / span.Y));
        for (var i = 0; i < colors.Length; i++)
            foreach (var cell in cells)
            {
                var centre = Rect.Center + width * (cell - new Vector2(0, layers[i].Down));
                var size = width * layers[i].Width * new Vector2(grid.sizeX, grid.sizeY);
                shapes[i].Draw(painter, Rect.Around(centre, size), colors[i]);
            }
    }
}
