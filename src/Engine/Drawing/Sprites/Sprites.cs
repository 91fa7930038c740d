using System.Numerics;

namespace Cellora.Engine;

/// <summary>All pictures by name: the files in <c>resources/sprites</c>, and drawings that the code registered.</summary>
public static class Sprites
{
    const string Folder = "sprites";
    const int SettleFrames = 15;

    static readonly Dictionary<string, SpriteImage?> images = [];
    static readonly Dictionary<string, Color> colors = new(StringComparer.OrdinalIgnoreCase);
    static float scale;
    static int settling;

    /// <summary>The names of all pictures that can be had, in alphabetical order.</summary>
    public static IReadOnlyList<string> Names =>
    [
        .. Resources.Names(Folder).Select(static name => name[(Folder.Length + 1)..])
            .Union(images.Where(static image => image.Value is not null).Select(static image => image.Key))
            .Order(StringComparer.Ordinal),
    ];

    /// <summary>A picture by its name; when there is none, one line in the log says so.</summary>
    public static SpriteImage? Find(string name)
    {
        if (!images.TryGetValue(name, out var image))
            images[name] = image = Load(name);
        return image;
    }

    /// <summary>Registers a drawing made in code. It replaces a file of the same name.</summary>
    public static void AddSvg(string name, string svg) => Add(new(name, svg));

    /// <summary>For one that a level brings: its text is not kept, and made only when it is painted, on any thread.</summary>
    /// <param name="size">The width and height that the drawing will name.</param>
    public static void AddSvg(string name, Vector2 size, Func<string> svg) => Add(new(name, size, svg));

    /// <summary>Gives a colour a name that drawings can use: <c>fill="var(--Cream)"</c>.</summary>
    public static void AddColor(string name, Color color) => colors[name] = color;

    internal static Color FindColor(string name) => colors.TryGetValue(name, out var color)
        ? color
        : throw new FormatException($"no colour is named '{name}'; Sprites.AddColor names one");

    /// <summary>
    /// After a change of the window's size all pictures are rasterised anew, but only once it has settled: while somebody drags the
    /// edge of the window, the former pixels are stretched. A photo can't wait for that.
    /// </summary>
    internal static void FollowScale(bool atOnce = false)
    {
        if (scale != Screen.Scale)
            (scale, settling) = (Screen.Scale, scale == 0 ? 0 : SettleFrames);
        if (settling == 0 || --settling > 0 && !atOnce)
            return;

        settling = 0;
        SpriteRasters.Clear();
    }

    internal static void Reset()
    {
        SpriteRasters.Clear();
        images.Clear();
        colors.Clear();
        (scale, settling) = (0, 0);
    }

    static void Add(SpriteImage image)
    {
        images.GetValueOrDefault(image.Name)?.Drop();
        images[image.Name] = image;
    }

    static SpriteImage? Load(string name)
    {
        var file = $"{Folder}/{name}";
        if (Resources.Has(file) && Resources.Text(file) is { } svg)
            return new(name, svg);
        Log.Error($"There is no sprite '{name}': put {name}.svg into resources/sprites, or register it with Sprites.AddSvg.");
        return null;
    }
}
