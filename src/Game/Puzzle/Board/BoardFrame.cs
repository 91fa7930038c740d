using System.Globalization;
using System.Numerics;
using System.Text;

namespace Cellora;

/// <summary>The cream board around the cells: one picture for each level.</summary>
static class BoardFrame
{
    const string Name = "board_frame";
    const float Rim = 24;
    const float Side = 7;
    const float Shadow = 14;

    /// <summary>The outline of a cell, from its right corner on.</summary>
    const string Hexagon = "l-24 41.57h-48l-24-41.57l24-41.57h48Z";

    /// <summary>Farther away than the cells.</summary>
    const float Depth = 1;

    /// <summary>Lays the board under cells of the board grid. Drawings are 48 units wide for a cell of one unit.</summary>
    public static void Show(SceneObject ground, Point[] cells)
    {
        var grid = BlockCoordinate.coordinate;
        var centres = Array.ConvertAll(cells, cell => TileShape.Width / grid.sizeX * Flat(grid.PuzzleToWorld(cell)));
        var half = new Vector2(TileShape.Width) + centres.Select(Vector2.Abs).Aggregate(Vector2.Max);
        Sprites.AddSvg(Name, Draw(centres, half));
        var frame = ground.Child(Name) as Sprite ?? new Sprite { Name = Name, Z = Depth };
        frame.Picture = Name;
        frame.AttachTo(ground);
        Fit(ground);
    }

    /// <summary>Makes it as large as the cells of the board grid are now.</summary>
    public static void Fit(SceneObject ground) => ground.Child(Name)!.Scale = BlockCoordinate.coordinate.sizeX;

    static Vector2 Flat(Vector3 place) => new(place.X, -place.Y);

    static string Draw(Vector2[] centres, Vector2 half)
    {
        var path = new StringBuilder();
        foreach (var centre in centres)
            path.Append(CultureInfo.InvariantCulture, $"M{centre.X + TileShape.Width / 2:0.##} {centre.Y:0.##}{Hexagon}");
        string Layer(Color color, float down)
        {
            var solid = color with { A = 1 }; // area and rim overlap, so only both together let the table shine through
            return string.Create(CultureInfo.InvariantCulture, $"""
                <g opacity="{color.A}"><path d="{path}" transform="translate(0 {down})" fill="{solid}" stroke="{solid}" stroke-width="{Rim}"/></g>
                """);
        }
        return string.Create(CultureInfo.InvariantCulture, $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="{half.X}" height="{half.Y}" stroke-linejoin="round"
                viewBox="{-half.X} {-half.Y} {2 * half.X} {2 * half.Y}">
            {Layer(Palette.Shadow, Shadow)}{Layer(Palette.Clay, Side)}{Layer(Palette.Cream, 0)}</svg>
            """);
    }
}
