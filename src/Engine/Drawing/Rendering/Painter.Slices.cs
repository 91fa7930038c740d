using System.Numerics;

namespace Cellora.Engine;

// Pictures whose frame keeps its size, whatever area they fill: nine parts, of which those in the middle stretch.
partial class Painter
{
    /// <summary>Draws a picture of which only <see cref="SpriteImage.Middle"/> stretches.</summary>
    public void Sliced(SpriteImage image, Rect area, Color color)
    {
        var raster = image.At(Density / Screen.Scale);
        var tint = Tinted(color);
        tint.IsAntialias = false; // soft edges would show as lines between the parts
        Canvas.Save();
        Canvas.Scale(1, -1);
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var (part, place) = Slice(image, raster, area, column, row);
                if (part is { Width: > 0, Height: > 0 } && place is { Width: > 0, Height: > 0 })
                    Blit(image, raster, part, place, tint);
            }
        Canvas.Restore();
    }

    /// <summary>Draws pieces of a picture so that no seam shows between them.</summary>
    public void Pieces(SpriteImage image, IReadOnlyList<SpritePiece> pieces, Color color)
    {
        var raster = image.At(Density / Screen.Scale / Screen.UnitsPerWorld);
        var tint = Tinted(color);
        tint.IsAntialias = false;
        Canvas.Save();
        Canvas.Scale(1, -1);
        for (var i = 0; i < pieces.Count; i++)
            if (pieces[i] is { Part: { Width: > 0, Height: > 0 } part } piece)
                Blit(image, raster, Rect.Between(part.Min * image.Size, part.Max * image.Size), piece.Place, tint);
        Canvas.Restore();
    }

    static (Rect Part, Rect Place) Slice(SpriteImage image, SpriteRaster raster, Rect area, int column, int row)
    {
        var (middle, size) = (image.Middle, image.Size);
        var frame = Vector2.Max(size - middle.Size, Vector2.One);
        var fit = Math.Min(1, Math.Min(area.Width / frame.X, area.Height / frame.Y)); // a small area gets a small frame
        var end = size - middle.Max;

        var part = Rect.Between(
            new(Cut(column, 0, middle.Left, middle.Right), Cut(row, 0, middle.Bottom, middle.Top)),
            new(Cut(column, middle.Left, middle.Right, size.X), Cut(row, middle.Bottom, middle.Top, size.Y)));
        var inner = Rect.Between(area.Min + middle.Min * fit, area.Max - end * fit);
        var place = Rect.Between(
            new(Cut(column, area.Left, inner.Left, inner.Right), Cut(row, area.Bottom, inner.Bottom, inner.Top)),
            new(Cut(column, inner.Left, inner.Right, area.Right), Cut(row, inner.Bottom, inner.Top, area.Top)));

        // What stretches leaves out half a pixel at its ends, or the colours of the frame run far into it.
        var spare = new Vector2(Cut(column, 0, 0.5f, 0), Cut(row, 0, 0.5f, 0)) / raster.Density;
        spare = Vector2.Min(spare, part.Size * 0.49f);
        return (Rect.Between(part.Min + spare, part.Max - spare), place);
    }

    static float Cut(int index, float first, float second, float third) => index switch { 0 => first, 1 => second, _ => third };
}
