using System.Xml;
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>
/// Reads a drawing: shapes, paths, groups and gradients, which is all that our pictures are made of. The large libraries for this
/// format need longer to wake up than the rest of the game needs to start. Whatever else a drawing holds is an error, so that nothing
/// is missing from a picture unnoticed.
/// </summary>
sealed class SvgReader
{
    const int LongestChain = 8;

    readonly Dictionary<string, SvgTag> byId = [];
    readonly SKCanvas canvas;
    readonly SKSize view;

    SvgReader(SKCanvas canvas, SKSize view) => (this.canvas, this.view) = (canvas, view);

    /// <summary>The whole drawing, in the units of its size.</summary>
    public static SKPicture Read(string svg)
    {
        var head = SvgHead.Read(svg);
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(head.Size.X, head.Size.Y));
        canvas.Translate(head.Size.X / 2, head.Size.Y / 2);
        canvas.Scale(Math.Min(head.Size.X / head.View.Width, head.Size.Y / head.View.Height));
        canvas.Translate(-head.View.MidX, -head.View.MidY);

        using var xml = XmlReader.Create(new StringReader(svg), new() { IgnoreWhitespace = true, IgnoreComments = true });
        xml.MoveToContent();
        var reader = new SvgReader(canvas, head.View.Size);
        reader.Draw(SvgTag.Read(xml, reader.byId), new(), isGroup: true);
        return recorder.EndRecording();
    }

    void Draw(SvgTag tag, SvgStyle above, bool isGroup)
    {
        if (tag.IsSilent || tag.Name is "defs" or "linearGradient" or "radialGradient" or "clipPath")
            return;

        var style = above.With(tag, view);
        var saves = Enter(tag);
        if (isGroup)
            foreach (var child in tag.Children)
                Draw(child, style, child.Name == "g");
        else if (style.IsVisible)
            DrawShape(tag, style);
        canvas.RestoreToCount(saves);
    }

    void DrawShape(SvgTag tag, SvgStyle style)
    {
        using var path = SvgShapes.Outline(tag, view);
        using var paint = new SKPaint { IsAntialias = true };
        path.FillType = style.EvenOdd ? SKPathFillType.EvenOdd : SKPathFillType.Winding;
        if (Prepare(paint, style.Fill, style.FillOpacity, path.TightBounds))
            canvas.DrawPath(path, paint);

        paint.Style = SKPaintStyle.Stroke;
        (paint.StrokeWidth, paint.StrokeCap, paint.StrokeJoin, paint.StrokeMiter) = (style.Width, style.Cap, style.Join, style.Miter);
        if (style.Dashes.Length > 0)
            paint.PathEffect = SKPathEffect.CreateDash(style.Dashes.Length % 2 == 0 ? style.Dashes : [.. style.Dashes, .. style.Dashes], 0);
        if (Prepare(paint, style.Stroke, style.StrokeOpacity, path.TightBounds))
            canvas.DrawPath(path, paint);
    }

    bool Prepare(SKPaint paint, string colour, float opacity, SKRect bounds)
    {
        if (colour == "none")
            return false;

        paint.Shader = null;
        var plain = SKColors.Black;
        if (colour.StartsWith("url(", StringComparison.Ordinal))
            paint.Shader = SvgGradient.ToShader(FindGradient(colour), bounds, view);
        else
            plain = SvgValues.Colour(colour);
        paint.Color = plain.WithAlpha((byte)(plain.Alpha * opacity + 0.5f));
        return true;
    }

    /// <summary>Takes over the tag's own place, clip and opacity, until the canvas is restored.</summary>
    int Enter(SvgTag tag)
    {
        var saves = canvas.Save();
        canvas.Concat(SvgValues.Transform(tag["transform"]));
        if (tag["clip-path"] is { } clip and not "none")
        {
            using var inside = SvgShapes.Union(Find(clip, "clipPath"), view);
            canvas.ClipPath(inside, antialias: true);
        }
        if (tag.Length("opacity", 1, "1") is < 1 and var opacity)
        {
            using var layer = new SKPaint { Color = SKColors.Black.WithAlpha((byte)(opacity * 255 + 0.5f)) };
            canvas.SaveLayer(layer);
        }
        return saves;
    }

    SvgTag FindGradient(string reference, int depth = 0)
    {
        if (depth > LongestChain)
            throw new FormatException($"the gradient {reference} refers to itself");
        var gradient = Find(reference, "Gradient");
        if (gradient["href"] is { } model)
            gradient.Inherit(FindGradient(model, depth + 1));
        return gradient;
    }

    /// <summary>The tag that "url(#id)" or "#id" means, wherever it stands in the drawing.</summary>
    SvgTag Find(string reference, string kind)
    {
        var id = reference[(reference.IndexOf('#') + 1)..].TrimEnd(')', '"', '\'');
        return byId.TryGetValue(id, out var tag) && tag.Name.EndsWith(kind, StringComparison.Ordinal)
            ? tag
            : throw new FormatException($"there is no {kind} for {reference}");
    }
}
