using System.Globalization;
using System.Numerics;
using System.Text;

namespace Cellora;

/// <summary>
/// The outline of a cell that may grow together with its neighbours. All tiles are drawn 96 units wide, y down. Its sides are
/// numbered like the neighbours of a cell: see <see cref="Coordinate.Neighbours"/>.
/// </summary>
static class TileShape
{
    public const float Width = 96;
    public const float Height = Width / HexOutline.Regular;

    /// <summary>How far an outline draws back where the block ends, so that the ground shows between blocks.</summary>
    const float Gap = 9.8f;

    /// <summary>Room around a cell for what is drawn below its edge.</summary>
    const float Reach = 60;

    /// <summary>The direction of each side.</summary>
    static readonly float[] angles = [210, 150, 330, 30, 270, 90];

    /// <summary>The sides in the order in which they lie around the cell; between two of them is a corner.</summary>
    static readonly int[] around = [3, 5, 1, 0, 4, 2];

    public static bool Joins(int sides, int side) => (sides >> side & 1) != 0;

    /// <summary>The cell and the neighbours it has grown together with, as one path.</summary>
    public static string Outline(int sides)
    {
        var path = new StringBuilder();
        Append(path, Corners(sides), Vector2.Zero);
        for (var place = 0; place < 6; place++)
            if (Joins(sides, around[place]))
                Append(path, Corners(SeenFrom(sides, place)), Centre(around[place]));
        return path.ToString();
    }

    /// <summary>
    /// The part of a block that this cell shows: up to the middle between it and each of its neighbours, and a little more.
    /// </summary>
    public static string Share(int sides, float overlap)
    {
        List<Vector2> area = [new(-Reach, -Reach), new(Reach, -Reach), new(Reach, Reach), new(-Reach, Reach)];
        for (var side = 0; side < 6; side++)
            if (Joins(sides, side))
                area = Cut(area, Vector2.Normalize(Centre(side)), Height / 2 + overlap);
        var path = new StringBuilder();
        Append(path, area, Vector2.Zero);
        return path.ToString();
    }

    static Vector2 Centre(int side) => Towards(angles[side]) * Height;

    static Vector2 Towards(float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        return new(cos, sin);
    }

    /// <summary>What a neighbour has grown together with, as far as the cell can know: itself, and those next to both.</summary>
    static int SeenFrom(int sides, int place)
    {
        var seen = 1 << around[(place + 3) % 6];
        if (Joins(sides, around[(place + 1) % 6]))
            seen |= 1 << around[(place + 2) % 6];
        if (Joins(sides, around[(place + 5) % 6]))
            seen |= 1 << around[(place + 4) % 6];
        return seen;
    }

    static List<Vector2> Corners(int sides)
    {
        var corners = new List<Vector2>(6);
        for (var i = 0; i < 6; i++)
        {
            var (before, after) = (Joins(sides, around[(i + 5) % 6]), Joins(sides, around[i]));
            var corner = Towards(60 * i) * Width / 2;
            var away = (before, after) switch
            {
                (true, true) => Vector2.Zero,
                (true, false) => Towards(60 * (i - 1)) * Width / 2 - corner,
                (false, true) => Towards(60 * (i + 1)) * Width / 2 - corner,
                _ => -corner,
            };
            corners.Add(away == Vector2.Zero ? corner : corner + Vector2.Normalize(away) * Gap);
        }
        return corners;
    }

    static List<Vector2> Cut(List<Vector2> area, Vector2 towards, float limit)
    {
        var left = new List<Vector2>();
        for (var i = 0; i < area.Count; i++)
        {
            var (from, to) = (area[i], area[(i + 1) % area.Count]);
            var (inside, next) = (limit - Vector2.Dot(from, towards), limit - Vector2.Dot(to, towards));
            if (inside >= 0)
                left.Add(from);
            if (inside >= 0 != next >= 0)
                left.Add(Vector2.Lerp(from, to, inside / (inside - next)));
        }
        return left;
    }

    static void Append(StringBuilder path, List<Vector2> corners, Vector2 centre)
    {
        for (var i = 0; i < corners.Count; i++)
        {
            var corner = corners[i] + centre;
            path.Append(CultureInfo.InvariantCulture, $"{(i == 0 ? 'M' : 'L')}{corner.X:0.##} {corner.Y:0.##}");
        }
        path.Append('Z');
    }
}
