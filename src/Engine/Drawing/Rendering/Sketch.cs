using System.Runtime.InteropServices;
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>
/// Every drawing call of a frame with all that it was given. Two frames with the same sketch have the same pixels, whatever has
/// happened between them, so nobody has to say that he has changed something.
/// </summary>
sealed class Sketch
{
    readonly List<float> numbers = [];
    readonly List<object?> things = [];

    public void Clear()
    {
        numbers.Clear();
        things.Clear();
    }

    public bool IsLike(Sketch other) =>
        CollectionsMarshal.AsSpan(numbers).SequenceEqual(CollectionsMarshal.AsSpan(other.numbers))
        && CollectionsMarshal.AsSpan(things).SequenceEqual(CollectionsMarshal.AsSpan(other.things),
            ReferenceEqualityComparer.Instance);

    public Sketch Add(params ReadOnlySpan<float> values)
    {
        numbers.AddRange(values);
        return this;
    }

    /// <summary>Only for what never changes once it is made: it counts as the same as long as it is the same object.</summary>
    public Sketch Thing(object? thing)
    {
        things.Add(thing);
        return this;
    }

    public Sketch Add(SKRect area) => Add(area.Left, area.Top, area.Right, area.Bottom);

    public Sketch Add(SKColor color) => Add(color.Red, color.Green, color.Blue, color.Alpha);

    public Sketch Add(in SKMatrix way) =>
        Add(way.ScaleX, way.SkewX, way.TransX, way.SkewY, way.ScaleY, way.TransY, way.Persp0, way.Persp1, way.Persp2);

    /// <summary>By its points: some graphics make the same path anew in each frame.</summary>
    public Sketch Add(SKPath path)
    {
        var count = path.PointCount;
        Add(count, path.VerbCount, (int)path.FillType);
        for (var i = 0; i < count; i++)
        {
            var point = path.GetPoint(i);
            Add(point.X, point.Y);
        }
        return this;
    }

    public Sketch Add(SKPaint? paint)
    {
        if (paint is null)
            return Add(-1);

        Add(paint.Color).Add((int)paint.Style, (int)paint.BlendMode, paint.IsAntialias ? 1 : 0);
        Add(paint.StrokeWidth, (int)paint.StrokeCap, (int)paint.StrokeJoin);
        Thing(paint.ColorFilter).Thing(paint.Shader);
        return Thing(paint.PathEffect).Thing(paint.MaskFilter).Thing(paint.ImageFilter);
    }
}
