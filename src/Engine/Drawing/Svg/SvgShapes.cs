/*
 * Turns shape tags into Skia paths, for painting and for clipping. SvgReader.DrawShape paints what
 * Outline returns, and SvgReader.Enter clips to what Union joins from several outlines. The caller
 * owns the returned path and disposes it. Outline leaves out the tag's transform: SvgReader puts
 * it on the canvas, while Union applies it to the path.
 */
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>The outlines of the shapes that a drawing can hold.</summary>
static class SvgShapes
{
    /// <param name="tag">A shape.</param>
    /// <param name="view">What lengths in percent are measured against.</param>
    public static SKPath Outline(SvgTag tag, SKSize view)
    {
        using var shape = new SKPathBuilder();
        switch (tag.Name)
        {
            case "path":
                return Parse(tag["d"] ?? "");
            case "polygon":
                // Further pairs after an M are read as lines, so "0,0 10,0 10,10" becomes a
                // triangle that Z closes.
                return Parse($"M{tag["points"]}Z");
            case "polyline":
                return Parse($"M{tag["points"]}");
            case "line":
                shape.MoveTo(X("x1"), Y("y1"));
                shape.LineTo(X("x2"), Y("y2"));
                break;
            case "circle":
                shape.AddCircle(X("cx"), Y("cy"), tag.Length("r", Diagonal(view)), SKPathDirection.Clockwise);
                break;
            case "ellipse":
                var box = SKRect.Create(X("cx") - X("rx"), Y("cy") - Y("ry"), 2 * X("rx"), 2 * Y("ry"));
                shape.AddOval(box, SKPathDirection.Clockwise);
                break;
            case "rect":
                var area = SKRect.Create(X("x"), Y("y"), X("width"), Y("height"));
                // A missing radius takes the other one's value; with neither, both are 0 and the
                // corners are square.
                var (rx, ry) = (tag["rx"] is null ? Y("ry") : X("rx"), tag["ry"] is null ? X("rx") : Y("ry"));
                // At most half a side: rx = 8 on a width of 10 becomes 5.
                shape.AddRoundRect(area, Math.Min(rx, area.Width / 2), Math.Min(ry, area.Height / 2), SKPathDirection.Clockwise);
                break;
            default:
                throw new FormatException($"<{tag.Name}> isn't read here; turn it into paths");
        }
        return shape.Detach();

        float X(string attribute) => tag.Length(attribute, view.Width);
        float Y(string attribute) => tag.Length(attribute, view.Height);
    }

    /// <summary>All that the shapes of a clip cover together.</summary>
    public static SKPath Union(SvgTag clip, SKSize view)
    {
        var all = new SKPath();
        foreach (var tag in clip.Children.Where(static tag => !tag.IsSilent))
        {
            // Op makes a new path, so the former union is disposed when the round ends; the last
            // one goes to the caller.
            using var before = all;
            using var shape = Outline(tag, view);
            var rule = tag["clip-rule"] ?? clip["clip-rule"];
            shape.FillType = rule == "evenodd" ? SKPathFillType.EvenOdd : SKPathFillType.Winding;
            // The shape's own transform acts first, then the clip's, as if the shape were nested
            // in it.
            shape.Transform(SvgValues.Transform(clip["transform"]).PreConcat(SvgValues.Transform(tag["transform"])));
            all = before.Op(shape, SKPathOp.Union) ?? throw new FormatException($"the clip '{clip["id"]}' can't be joined");
        }
        return all;
    }

    /// <summary>What 100 % are for a length that has no direction.</summary>
    public static float Diagonal(SKSize view) => MathF.Sqrt((view.Width * view.Width + view.Height * view.Height) / 2);

    static SKPath Parse(string steps) =>
        SKPath.ParseSvgPathData(steps) ?? throw new FormatException($"the path '{steps}' can't be read");
}
