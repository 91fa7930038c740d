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
    static readonly string[] unknown = ["filter", "mask", "class"];

    readonly Dictionary<string, SvgGradient> gradients = [];
    readonly Dictionary<string, SKPath> clips = [];
    readonly XmlReader xml;
    readonly SKCanvas canvas;

    SvgReader(XmlReader xml, SKCanvas canvas) => (this.xml, this.canvas) = (xml, canvas);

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
        new SvgReader(xml, canvas).ReadGroup(new());
        return recorder.EndRecording();
    }

    void ReadGroup(SvgStyle above)
    {
        var style = above.With(Attribute);
        var saves = Enter();
        if (!xml.IsEmptyElement)
            while (xml.Read() && xml.NodeType != XmlNodeType.EndElement)
                if (xml.NodeType == XmlNodeType.Element)
                    ReadItem(style);
        canvas.RestoreToCount(saves);
    }

    void ReadItem(SvgStyle above)
    {
        if (Array.Find(unknown, name => xml.GetAttribute(name) is not null) is { } attribute)
            throw new FormatException($"<{xml.LocalName}> has the attribute '{attribute}', which isn't read here; draw it with plain shapes");

        switch (xml.LocalName)
        {
            case "g" or "defs":
                ReadGroup(above);
                break;
            case "linearGradient" or "radialGradient":
                ReadGradient();
                break;
            case "clipPath":
                ReadClip();
                break;
            case "title" or "desc":
                xml.Skip();
                break;
            default:
                var saves = Enter();
                using (var path = ReadPath())
                    Draw(path, above.With(Attribute));
                canvas.RestoreToCount(saves);
                break;
        }
    }

    SKPath ReadPath()
    {
        using var shape = new SKPathBuilder();
        switch (xml.LocalName)
        {
            case "path":
                return SKPath.ParseSvgPathData(Attribute("d") ?? "") ?? throw new FormatException($"the path '{Attribute("d")}' can't be read");
            case "polygon":
                return SKPath.ParseSvgPathData($"M{Attribute("points")}Z");
            case "polyline":
                return SKPath.ParseSvgPathData($"M{Attribute("points")}");
            case "line":
                shape.MoveTo(Number("x1"), Number("y1"));
                shape.LineTo(Number("x2"), Number("y2"));
                break;
            case "circle":
                shape.AddCircle(Number("cx"), Number("cy"), Number("r"), SKPathDirection.Clockwise);
                break;
            case "ellipse":
                var (x, y, rx, ry) = (Number("cx"), Number("cy"), Number("rx"), Number("ry"));
                shape.AddOval(new(x - rx, y - ry, x + rx, y + ry), SKPathDirection.Clockwise);
                break;
            case "rect":
                var radius = Number("rx", Number("ry"));
                var area = SKRect.Create(Number("x"), Number("y"), Number("width"), Number("height"));
                shape.AddRoundRect(area, radius, Number("ry", radius), SKPathDirection.Clockwise);
                break;
            default:
                throw new FormatException($"<{xml.LocalName}> isn't read here; turn it into paths");
        }
        return shape.Detach();
    }

    void ReadGradient()
    {
        var isRadial = xml.LocalName == "radialGradient";
        var gradient = new SvgGradient(
            isRadial ? new(Number("cx", 0.5f), Number("cy", 0.5f)) : new(Number("x1"), Number("y1")),
            new(Number("x2", 1), Number("y2")),
            isRadial ? Number("r", 0.5f) : 0,
            Attribute("gradientUnits") != "userSpaceOnUse",
            SvgValues.Transform(Attribute("gradientTransform")));
        gradients[$"url(#{Attribute("id")})"] = gradient;
        while (xml.Read() && xml.NodeType != XmlNodeType.EndElement)
        {
            var color = SvgValues.Colour(Attribute("stop-color") ?? "black");
            gradient.Offsets.Add(Number("offset"));
            gradient.Colors.Add(color.WithAlpha((byte)(color.Alpha * Number("stop-opacity", 1))));
        }
    }

    /// <summary>One shape, outside of which nothing is drawn.</summary>
    void ReadClip()
    {
        var name = $"url(#{Attribute("id")})";
        while (xml.Read() && xml.NodeType != XmlNodeType.EndElement)
            clips[name] = ReadPath();
    }

    void Draw(SKPath path, SvgStyle style)
    {
        using var paint = new SKPaint { IsAntialias = true };
        path.FillType = style.EvenOdd ? SKPathFillType.EvenOdd : SKPathFillType.Winding;
        if (Prepare(paint, style.Fill, style.FillOpacity, path.Bounds))
            canvas.DrawPath(path, paint);

        paint.Style = SKPaintStyle.Stroke;
        (paint.StrokeWidth, paint.StrokeCap, paint.StrokeJoin, paint.StrokeMiter) = (style.Width, style.Cap, style.Join, style.Miter);
        if (style.Dashes.Length > 0)
            paint.PathEffect = SKPathEffect.CreateDash(style.Dashes.Length % 2 == 0 ? style.Dashes : [.. style.Dashes, .. style.Dashes], 0);
        if (Prepare(paint, style.Stroke, style.StrokeOpacity, path.Bounds))
            canvas.DrawPath(path, paint);
    }

    bool Prepare(SKPaint paint, string colour, float opacity, SKRect bounds)
    {
        if (colour == "none")
            return false;

        paint.Shader = null;
        var plain = SKColors.Black;
        if (gradients.TryGetValue(colour, out var gradient))
            paint.Shader = gradient.ToShader(bounds);
        else
            plain = SvgValues.Colour(colour);
        paint.Color = plain.WithAlpha((byte)(plain.Alpha * opacity + 0.5f));
        return true;
    }

    /// <summary>Takes over the tag's own place and opacity, until the canvas is restored.</summary>
    int Enter()
    {
        var saves = canvas.Save();
        canvas.Concat(SvgValues.Transform(Attribute("transform")));
        if (Attribute("clip-path") is { } clip)
            canvas.ClipPath(clips.GetValueOrDefault(clip) ?? throw new FormatException($"there is no clipPath for {clip}"), antialias: true);
        if (Number("opacity", 1) is < 1 and var opacity)
        {
            using var layer = new SKPaint { Color = SKColors.Black.WithAlpha((byte)(opacity * 255 + 0.5f)) };
            canvas.SaveLayer(layer);
        }
        return saves;
    }

    float Number(string name, float otherwise = 0) => Attribute(name) is { } text ? SvgValues.Number(text) : otherwise;

    /// <summary>An attribute, or the entry of the same name in "style".</summary>
    string? Attribute(string name)
    {
        if (xml.GetAttribute("style") is { } styles)
            foreach (var entry in styles.Split(';'))
                if (entry.Split(':', 2) is [var key, var value] && key.Trim() == name)
                    return value.Trim();
        return xml.GetAttribute(name);
    }
}
