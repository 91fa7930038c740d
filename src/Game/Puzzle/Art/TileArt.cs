using System.Globalization;
using System.Numerics;

namespace Cellora;

/// <summary>
/// Draws the cells of blocks and of the board when somebody first asks for them. "block_pink" is a tile on its own; a number
/// behind it says with which neighbours it has grown together, so that the cells of a block read as one piece.
/// </summary>
sealed class TileArt : SpriteAtlas
{
    /// <summary>A cell of an empty slot in the tray.</summary>
    public const string Blank = "block_blank";

    /// <summary>What a lifted block throws on the table.</summary>
    public const string Shadow = "block_shadow";

    /// <summary>The rim of a lifted block.</summary>
    public const string Rim = "block_rim";

    /// <summary>The lines in the cells on which a block would land.</summary>
    public const string Preview = "block_preview";

    /// <summary>What fades a hint.</summary>
    public const string Veil = "block_veil";

    /// <summary>The same colour without depth, for what only shows where a block belongs.</summary>
    public const string Flat = "-flat";

    /// <summary>The same colour as a rim around the cells that a hint shows.</summary>
    public const string Hint = "-hint";

    /// <summary>The same colour as a small hexagon, on bare ground and on another block.</summary>
    public const string Dot = "-dot";
    public const string RingedDot = "-ringed";

    public const string BoardCell = "bg_block-in";
    public const string BlockedCell = "bg_block-hinder";

    const float Radius = 8;

    /// <summary>How much narrower than its cell a small hexagon is.</summary>
    const float DotInset = 44;

    // Solid cells show a little of their neighbours, or the ground would shine through between them. Where one sees through them,
    // that would be a darker line.
    const float Overlap = 0.8f;

    // Drawings are 48 units wide for a cell: exactly one unit of the world.
    const float Half = 56;

    public static string Joined(string picture, int sides) =>
        sides == 0 ? picture : string.Create(CultureInfo.InvariantCulture, $"{picture}_{sides}");

    public override SpriteImage? GetSprite(string name)
    {
        if (DrawingOf(name) is not { } drawing)
            return null;
        Sprites.AddSvg(name, new Vector2(Half), drawing);
        return Sprites.Find(name);
    }

    /// <summary>Only chooses: a level brings dozens of new tiles, and their texts are written on the threads that paint them.</summary>
    static Func<string>? DrawingOf(string name)
    {
        var end = name.LastIndexOf('_');
        var picture = int.TryParse(name.AsSpan(end + 1), CultureInfo.InvariantCulture, out var sides) ? name[..end] : name;
        return picture switch
        {
            BoardCell => () => Svg(0, Hexagon("#C9B68C", 5) + Hexagon("#DCCBA6", 8, 2)),
            BlockedCell => () => Svg(0, Hexagon("#B9A479", 30, 3) + Hexagon("#EFE3C9", 30) + Hexagon("#FBF3E2", 36, 1)),
            Blank => () => Svg(sides, Outline(sides, "#DCCBA6") + Hexagon("#E6D8B8", 9.5f)),
            Veil => () => Svg(0, Hexagon("#FBF3E2", DotInset, 0, 5)),
            Preview => () => Svg(0, Lines("#FFFFFF", 11, 2.5f)),
            Rim => () => Svg(sides, Outline(sides, "#FBF3E2", 0, 19)),
            Shadow => () => Svg(sides, Outline(sides, "#0B1F2A"), 0),
            _ when TileColors.TryFind(picture.Split('-')[0], out var colors) => DrawingOf(picture, sides, colors),
            _ => null,
        };
    }

    static Func<string>? DrawingOf(string picture, int sides, TileColors colors) => picture[(picture + "-").IndexOf('-')..] switch
    {
        "" => () => Svg(sides, Tile(sides, colors)),
        Flat => () => Svg(sides, Outline(sides, colors.Face), 0),
        Hint => () => Svg(sides, Outline(sides, colors.Side) + Outline(sides, "#DCCBA6", 0, 4)),
        Dot => () => Svg(0, SmallTile(colors)),
        RingedDot => () => Svg(0, Hexagon("#FBF3E2", DotInset - 10, 0, 7) + SmallTile(colors)),
        _ => null,
    };

    // The darker edge keeps pale colours visible on sand.
    static string SmallTile(TileColors colors) => Hexagon(colors.Seam, DotInset, 0, 5) + Hexagon(colors.Face, DotInset + 5, 0, 4);

    static string Tile(int sides, TileColors colors) =>
        Outline(sides, colors.Side, 4) + Outline(sides, colors.Seam, -1.5f)
        + Hexagon(colors.Low, 6, -1.5f) + Hexagon(colors.Light, 9, -2.8f) + Hexagon(colors.Face, 13, -0.9f, 7.5f);

    static string Outline(int sides, string color, float down = 0, float stroke = 12) =>
        string.Create(CultureInfo.InvariantCulture, $"""
            <path d="{TileShape.Outline(sides)}" transform="translate(0 {down})"
                fill="{color}" stroke="{color}" stroke-width="{stroke}"/>
            """);

    static string Hexagon(string color, float smaller, float down = 0, float radius = Radius) =>
        $"""<path d="{Path(smaller, down, radius)}" fill="{color}"/>""";

    static string Lines(string color, float smaller, float width) => string.Create(CultureInfo.InvariantCulture,
        $"""<path d="{Path(smaller, 0, Radius)}" fill="none" stroke="{color}" stroke-width="{width}"/>""");

    static string Path(float smaller, float down, float radius)
    {
        var width = TileShape.Width - smaller;
        return HexOutline.Path(new Vector2(0, down), width, width / HexOutline.Regular, radius);
    }

    static string Svg(int sides, string layers, float overlap = Overlap) => string.Create(CultureInfo.InvariantCulture, $"""
        <svg xmlns="http://www.w3.org/2000/svg" width="{Half}" height="{Half}" viewBox="{-Half} {-Half} {2 * Half} {2 * Half}">
        <clipPath id="share"><path d="{TileShape.Share(sides, overlap)}"/></clipPath>
        <g clip-path="url(#share)" stroke-linejoin="round">{layers}</g></svg>
        """);
}
