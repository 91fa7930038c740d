using System.Globalization;
using System.Numerics;
using System.Text;

namespace Cellora;

/// <summary>The cream board around the cells: one picture for each level.</summary>
static class BoardFrame
{
    const string Name = "board_frame";
    const float Side = 7;
    const float Shadow = 14;

    /// <summary>
    /// A cell with a rim of 12 around it, from the cell's right corner on. Stroking the rims would take a frame's time.
    /// </summary>
    const string Hexagon =
        "m10.39 -6a12 12 0 0 1 0 12l-24 41.57a12 12 0 0 1 -10.39 6l-48 0a12 12 0 0 1 -10.39 -6l-24 -41.57"
        + "a12 12 0 0 1 0 -12l24 -41.57a12 12 0 0 1 10.39 -6l48 0a12 12 0 0 1 10.39 6Z";

    /// <summary>Farther away than the cells.</summary>
    const float Depth = 1;

    /// <summary>Lays the board under cells of the board grid. Drawings are 48 units wide for a cell of one unit.</summary>
    public static void Show(SceneObject ground, Point[] cells)
    {
        var grid = BlockCoordinate.coordinate;
        var centres = Array.ConvertAll(cells, cell => TileShape.Width / grid.sizeX * Flat(grid.PuzzleToWorld(cell)));
        var half = new Vector2(TileShape.Width) + Farthest(centres);
        var picture = $"{Name}_{ground.Name}"; // the tutorial's board must not redraw that of the level beneath it
        Sprites.AddSvg(picture, half, () => Draw(centres, half));
        var frame = ground.Child(Name) as Sprite ?? new Sprite { Name = Name, Z = Depth };
        (frame.Picture, frame.Active) = (picture, true);
        frame.AttachTo(ground);
        Fit(ground);
    }

    public static void Hide(SceneObject ground) => ground.Child(Name)?.Active = false;

    /// <summary>Makes it as large as the cells of the board grid are now.</summary>
    public static void Fit(SceneObject ground) => ground.Child(Name)!.Scale = BlockCoordinate.coordinate.sizeX;

    static Vector2 Flat(Vector3 place) => new(place.X, -place.Y);

    static Vector2 Farthest(Vector2[] centres)
    {
        var farthest = Vector2.Zero;
        foreach (var centre in centres)
            farthest = Vector2.Max(farthest, Vector2.Abs(centre));
        return farthest;
    }

    static string Draw(Vector2[] centres, Vector2 half)
    {
        var path = new StringBuilder();
        foreach (var centre in centres)
            path.Append(CultureInfo.InvariantCulture, $"M{centre.X + TileShape.Width / 2:0.##} {centre.Y:0.##}{Hexagon}");
        string Layer(Color color, float down) => string.Create(CultureInfo.InvariantCulture, $"""
            <path d="{path}" transform="translate(0 {down})" fill="{color with { A = 1 }}" fill-opacity="{color.A}"/>
            """);
        return string.Create(CultureInfo.InvariantCulture, $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="{half.X}" height="{half.Y}"
                viewBox="{-half.X} {-half.Y} {2 * half.X} {2 * half.Y}">
            {Layer(Palette.Shadow, Shadow)}{Layer(Palette.Clay, Side)}{Layer(Palette.Cream, 0)}</svg>
            """);
    }
}
