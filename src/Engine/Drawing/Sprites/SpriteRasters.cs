namespace Cellora.Engine;

/// <summary>
/// Keeps the pixels of all pictures within a few screens' worth of memory: what has been out of sight longest goes first.
/// What is in sight always stays.
/// </summary>
static class SpriteRasters
{
    const int Screens = 4;

    static readonly List<SpriteRaster> all = [];
    static long frame;

    public static long Bytes { get; private set; }

    public static long OneScreen => 4L * Screen.Width * Screen.Height;

    public static long Room => Screens * OneScreen;

    public static SpriteRaster Add(SpriteImage picture, float magnification)
    {
        all.Add(new(picture, magnification));
        Bytes += all[^1].Bytes;
        return all[^1];
    }

    public static SpriteRaster Use(SpriteRaster raster)
    {
        raster.LastUse = frame;
        return raster;
    }

    public static void Remove(SpriteRaster raster)
    {
        if (all.Remove(raster))
            Bytes -= raster.Bytes;
        raster.Dispose();
    }

    /// <summary>After each picture that was drawn.</summary>
    public static void MakeRoom()
    {
        if (Bytes > Room)
            all.Sort(static (a, b) => b.LastUse.CompareTo(a.LastUse));
        while (Bytes > Room && all[^1].LastUse < frame)
            Remove(all[^1]);
        frame++;
    }

    public static void Clear()
    {
        all.ForEach(static raster => raster.Dispose());
        all.Clear();
        (Bytes, frame) = (0, 0);
    }
}
