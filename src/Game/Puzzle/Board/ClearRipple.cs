using System.Numerics;

namespace Cellora;

/// <summary>
/// Colour that runs over the rim of a finished board: smaller and smaller tiles on the cells where it would go on.
/// </summary>
static class ClearRipple
{
    const string Name = "ripple";
    const float Depth = 0.5f;
    const float GrowSeconds = 0.25f;
    const float RestSeconds = 0.45f;
    const float FadeSeconds = 0.4f;

    /// <summary>Width of the tiles on the first and second ring around the board, as a part of a cell.</summary>
    static readonly float[] sizes = [0.5f, 0.2f];

    /// <param name="ground">The board, in whose space the cells lie.</param>
    /// <param name="colors">The colour of each cell of the board.</param>
    /// <param name="startAt">When the wave reaches a place of the world.</param>
    public static void Show(SceneObject ground, Dictionary<Point, int> colors, Func<Vector3, float> startAt)
    {
        var reached = new Dictionary<Point, int>(colors);
        foreach (var size in sizes)
            foreach (var (cell, color) in reached.ToArray())
                foreach (var neighbour in Coordinate.Neighbours(cell))
                    if (reached.TryAdd(neighbour, color))
                    {
                        var place = BlockCoordinate.coordinate.PuzzleToWorld(neighbour);
                        Grow(ground, place, color, size, startAt(ground.WorldPosition + place));
                    }
    }

    /// <summary>For the next level: what is still there goes at once.</summary>
    public static void End(SceneObject ground)
    {
        foreach (var child in ground.Children)
            if (child.Name == Name)
                child.Destroy();
    }

    static void Grow(SceneObject ground, Vector3 place, int color, float size, float start)
    {
        var tile = new Sprite
        {
            Name = Name,
            Image = SpriteCacheHelper.Get(BoxWidgetHandler.BlockName[color] + TileArt.Flat),
            Position = place with { Z = Depth },
            Scale = 0,
        };
        ground.Add(tile);
        new Sequence(tile)
            .Append(tile.ScaleTo(size * BlockCoordinate.coordinate.sizeX, GrowSeconds, Ease.OutBack))
            .Pause(RestSeconds)
            .Append(tile.FadeTo(0, FadeSeconds))
            .After(start)
            .OnComplete(tile.Destroy);
    }
}
