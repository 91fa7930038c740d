using SkiaSharp;

namespace Cellora.Engine;

/// <summary>Keeps the filters that multiply a picture with a colour: the same few colours come back in every frame.</summary>
sealed class Tints
{
    const int Most = 256; // a colour that a tween changes leaves a new one behind in each frame

    readonly Dictionary<SKColor, SKColorFilter> filters = [];

    public SKColorFilter For(Color color)
    {
        var key = (color with { A = 1 }).ToSkia();
        if (filters.TryGetValue(key, out var filter))
            return filter;

        if (filters.Count == Most)
            Clear();
        return filters[key] = SKColorFilter.CreateBlendMode(key, SKBlendMode.Modulate);
    }

    void Clear()
    {
        foreach (var filter in filters.Values)
            filter.Dispose();
        filters.Clear();
    }
}
