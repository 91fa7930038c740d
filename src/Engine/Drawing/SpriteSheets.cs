using SkiaSharp;

namespace Cellora.Engine;

/// <summary>
/// Puts pictures together on large sheets, so that a screen full of them is drawn from few textures. Newcomers stand alone in the
/// frame that first shows them and move in together after it: a sheet goes to the graphics card once, not once for each of them.
/// </summary>
static class SpriteSheets
{
    const int Side = 1024;
    const int Gap = 2; // or neighbours shine through at the edges

    /// <summary>More than what a screen shows: then pictures of former screens are among them, and all are let go once.</summary>
    const int Plenty = 10;

    static readonly List<SpriteSheet> sheets = [];
    static readonly List<SpriteRaster> newcomers = [];
    [OutlivesReset]
    static int room = Plenty;
    static bool isAnew;

    public static int Count => sheets.Count;

    public static SpriteRaster Add(SKImage image, float density)
    {
        var raster = new SpriteRaster(image, density);
        if (image.Width <= Side / 2 && image.Height <= Side / 2)
            newcomers.Add(raster);
        return raster;
    }

    public static void Pack()
    {
        if (newcomers.Count == 0)
            return;

        newcomers.Sort(static (a, b) => b.Image.Height.CompareTo(a.Image.Height));
        foreach (var raster in newcomers)
            if (!sheets.Exists(sheet => sheet.TryAdd(raster)))
            {
                sheets.Add(new(Side, Gap));
                sheets[^1].TryAdd(raster);
            }
        newcomers.Clear();
        foreach (var sheet in sheets)
            sheet.Publish();
        KeepRoom();
    }

    public static void Clear()
    {
        newcomers.Clear();
        foreach (var sheet in sheets)
            sheet.Dispose();
        sheets.Clear();
        isAnew = true;
    }

    /// <summary>What is still in sight is rasterised again in the next frame. A screen that needs so many sheets itself gets them.</summary>
    static void KeepRoom()
    {
        if (sheets.Count > room && isAnew)
            room = 2 * sheets.Count;
        isAnew = false;
        if (sheets.Count > room)
            Sprites.Drop();
    }
}
