using System.Globalization;
using System.Numerics;

namespace Cellora;

/// <summary>
/// The shape of everything that can be pressed: a flat-topped hexagon, stretched sideways if need be, as the path of a drawing.
/// </summary>
static class HexOutline
{
    /// <summary>How far the points reach beyond the flat edges, as a part of the height: the angles are those of a cell.</summary>
    public const float Point = 0.2887f;

    /// <summary>The width of a regular hexagon, as a part of its height.</summary>
    public const float Regular = 4 * Point;

    /// <summary>A path with rounded corners; y points down, as in every drawing.</summary>
    public static string Path(Vector2 centre, float width, float height, float radius)
    {
        var (half, flat) = (width / 2, width / 2 - height * Point);
        var top = height / 2;
        return Rounded([new(half, 0), new(flat, top), new(-flat, top), new(-half, 0), new(-flat, -top), new(flat, -top)], centre, radius);
    }

    static string Rounded(Vector2[] corners, Vector2 centre, float radius)
    {
        var cut = radius * MathF.Tan(MathF.PI / 6); // every corner has 120 degrees
        var path = "";
        for (var i = 0; i < corners.Length; i++)
        {
            var corner = corners[i];
            var before = Vector2.Normalize(corners[(i + 5) % 6] - corner) * cut + corner + centre;
            var after = Vector2.Normalize(corners[(i + 1) % 6] - corner) * cut + corner + centre;
            path += string.Create(CultureInfo.InvariantCulture,
                $"{(i == 0 ? 'M' : 'L')}{before.X:0.##} {before.Y:0.##}A{radius:0.##} {radius:0.##} 0 0 1 {after.X:0.##} {after.Y:0.##}");
        }
        return path + "Z";
    }
}
