/*
 * Draws the hexagon grid, the lines of text and the dimming cover of DrawingCost's busy screen
 * straight onto a canvas, to give the engine's time something to be compared with. The constructor
 * makes the tile, the text blobs and the tints beforehand, so that Draw issues little but canvas
 * calls. Draw changes one shared paint as it goes, so its steps depend on their order.
 */
using SkiaSharp;

namespace Cellora.Bench;

/// <summary>The picture of <see cref="DrawingCost"/> drawn with nothing but Skia: nothing to sort, nothing to place.</summary>
sealed class BareScreen : IDisposable
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    readonly SKImage tile;
    /// <summary>
    /// Two half arcs make a circle of radius 160 around (320, 480), the middle of the 640 x 960
    /// picture; its width is the cover's HoleSize of 320.
    /// </summary>
    readonly SKPath hole = SKPath.ParseSvgPathData("M160 480A160 160 0 0 0 480 480A160 160 0 0 0 160 480Z");
    readonly SKFont font = Typefaces.For("0", 700).At(24);
    readonly SKTextBlob[] texts;
    readonly SKPaint paint = new() { IsAntialias = true };
    readonly SKColorFilter[] tints;

    public BareScreen(string svg)
    {
        using var surface = SKSurface.Create(new SKImageInfo(96, 84));
        using var drawing = SvgReader.Read(svg);
        surface.Canvas.DrawPicture(drawing);
        tile = surface.Snapshot();
        texts = [.. Enumerable.Range(0, DrawingCost.Texts).Select(number => SKTextBlob.Create(DrawingCost.TextOf(number), font)!)];
        tints = [.. Enumerable.Range(0, DrawingCost.Columns).Select(column => SKColorFilter.CreateBlendMode(DrawingCost.ColorOf(column).ToSkia(), SKBlendMode.Modulate))];
    }

    public void Draw(SKCanvas canvas)
    {
        canvas.Clear(SKColors.Teal);
        paint.Color = SKColors.White;
        for (var row = 0; row < DrawingCost.Rows; row++)
            for (var column = 0; column < DrawingCost.Columns; column++)
            {
                // A world unit is 48 pixels, so columns stand 60 apart: column 0 at 320 - 4.5 * 60
                // = 50, column 9 at 590.
                var x = 320 + (column - (DrawingCost.Columns - 1) / 2f) * DrawingCost.Spacing * 48;
                // Subtracted because y grows downwards on the canvas: row 0 is the lowest, at 480
                // + 7 * 60 = 900.
                var y = 480 - (row - (DrawingCost.Rows - 1) / 2f) * DrawingCost.Spacing * 48;
                paint.ColorFilter = tints[column];
                canvas.DrawImage(tile, new SKRect(0, 0, 96, 84), SKRect.Create(x - 28.8f, y - 25.2f, 57.6f, 50.4f), smooth, paint);
            }

        // Without this the tint of the last column would colour the texts and the cover too.
        paint.ColorFilter = null;
        for (var i = 0; i < texts.Length; i++)
            canvas.DrawText(texts[i], 320 - texts[i].Bounds.Width / 2, 40 + i * 80, paint);

        canvas.Save();
        canvas.ClipPath(hole, SKClipOperation.Difference, true);
        paint.Color = SKColors.Black.WithAlpha(128);
        canvas.DrawPaint(paint);
        canvas.Restore();
    }

    public void Dispose()
    {
        tile.Dispose();
        hole.Dispose();
        paint.Dispose();
        foreach (var text in texts)
            text.Dispose();
        foreach (var tint in tints)
            tint.Dispose();
    }
}
