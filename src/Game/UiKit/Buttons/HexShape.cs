using System.Numerics;
using SkiaSharp;

namespace Cellora;

/// <summary>Paints a hexagon of any size, and keeps its outline as long as the size stays.</summary>
sealed class HexShape
{
    Vector2 size;
    SKPath? path;

    public void Draw(Painter painter, Rect area, Color color)
    {
        if (color.A <= 0 || area.Width < 1 || area.Height < 1)
            return;
        if (path is null || size != area.Size)
        {
            path?.Dispose();
            (size, path) = (area.Size, Outline(area.Width, area.Height));
        }

        painter.Canvas.Save();
        painter.Canvas.Translate(area.Center.X, area.Center.Y);
        painter.Canvas.DrawPath(path, painter.Fill(color));
        painter.Canvas.Restore();
    }

    static SKPath Outline(float width, float height)
    {
        height = Math.Min(height, width / (3 * HexOutline.Point)); // or its points would cross
        var radius = Math.Min(0.13f * width, 0.17f * height);
        return SKPath.ParseSvgPathData(HexOutline.Path(Vector2.Zero, width, height, radius));
    }
}
