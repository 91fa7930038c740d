/*
 * Passes each drawing call to one of two receivers: a sketch that records the call and its
 * arguments, or a real Skia canvas that draws it. Use picks the receiver and sets the other to
 * null, so graphics run the same code for both. For the window, Renderer runs a frame into a
 * sketch, compares it with the sketch of the picture shown, and runs the passes on the real canvas
 * only when the two differ.
 */
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>
/// The calls of Skia's canvas that graphics use. Each goes either into a <see cref="Sketch"/> or to the real canvas; a call
/// that is added here notes every argument, or the window misses a change of it.
/// </summary>
public sealed class PainterCanvas
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    SKCanvas? canvas;
    GRContext? card;
    Sketch? sketch;

    public int Save()
    {
        // Note records a number taken from the place of this call in the source, so Save and
        // Restore, which have no arguments, still differ in the sketch. Each method has to call it
        // directly: through a shared helper, all callers would leave the same number.
        Note();
        // A sketch keeps no stack of states, so 0 comes back; RestoreToCount does not use the
        // count while sketching.
        return canvas?.Save() ?? 0;
    }

    public void SaveLayer(SKPaint? paint)
    {
        // Without a sketch Note returns null, and the rest of the chain is skipped, arguments
        // included. A null paint is noted as -1.
        Note()?.Add(paint);
        canvas?.SaveLayer(paint);
    }

    public void SaveLayer(SKRect area, SKPaint? paint)
    {
        Note()?.Add(area).Add(paint);
        canvas?.SaveLayer(area, paint);
    }

    public void Restore()
    {
        Note();
        canvas?.Restore();
    }

    /// <summary>
    /// Sketched by Concat as a whole matrix: Translate(3, 4) leaves 1, 0, 3, 0, 1, 4, 0, 0, 1.
    /// </summary>
    public void Translate(float x, float y) => Concat(SKMatrix.CreateTranslation(x, y));

    public void Scale(float both) => Scale(both, both);

    public void Scale(float x, float y) => Concat(SKMatrix.CreateScale(x, y));

    public void RotateDegrees(float degrees) => Concat(SKMatrix.CreateRotationDegrees(degrees));

    public void Concat(in SKMatrix way)
    {
        Note()?.Add(way);
        canvas?.Concat(way);
    }

    public void ClipRect(SKRect area)
    {
        Note()?.Add(area);
        canvas?.ClipRect(area);
    }

    public void ClipRoundRect(SKRoundRect shape, bool antialias)
    {
        Note()?.Add(shape.Rect).Add(antialias ? 1 : 0);
        // The rectangle alone would hide a change of radius, so the four corners add eight
        // numbers. Renderer refills one round rectangle for its clips, so its reference would not
        // show a change either.
        for (var corner = SKRoundRectCorner.UpperLeft; corner <= SKRoundRectCorner.LowerLeft; corner++)
            sketch?.Add(shape.GetRadii(corner).X, shape.GetRadii(corner).Y);
        canvas?.ClipRoundRect(shape, SKClipOperation.Intersect, antialias);
    }

    public void ClipPath(SKPath path, SKClipOperation operation = SKClipOperation.Intersect, bool antialias = false)
    {
        Note()?.Add(path).Add((int)operation, antialias ? 1 : 0);
        canvas?.ClipPath(path, operation, antialias);
    }

    public void DrawPaint(SKPaint paint)
    {
        Note()?.Add(paint);
        canvas?.DrawPaint(paint);
    }

    public void DrawRect(float x, float y, float width, float height, SKPaint paint) =>
        DrawRect(SKRect.Create(x, y, width, height), paint);

    public void DrawRect(SKRect area, SKPaint paint)
    {
        Note()?.Add(area).Add(paint);
        canvas?.DrawRect(area, paint);
    }

    public void DrawRoundRect(float x, float y, float width, float height, float radiusX, float radiusY, SKPaint paint)
    {
        Note()?.Add(x, y, width, height, radiusX, radiusY).Add(paint);
        canvas?.DrawRoundRect(x, y, width, height, radiusX, radiusY, paint);
    }

    public void DrawPath(SKPath path, SKPaint paint)
    {
        Note()?.Add(path).Add(paint);
        canvas?.DrawPath(path, paint);
    }

    /// <summary>Fills it with a colour that runs from one point to another.</summary>
    internal void DrawPath(SKPath path, (SKPoint Place, SKColor Color) start, (SKPoint Place, SKColor Color) end, SKPaint paint)
    {
        // Notes the points and colours in place of the gradient's shader: that is made anew for
        // each drawing, and as shaders are compared by reference, no two frames would look alike.
        Note()?.Add(path).Add(start.Place.X, start.Place.Y, end.Place.X, end.Place.Y).Add(start.Color).Add(end.Color).Add(paint);
        if (canvas is null)
            return;

        using var run = SKShader.CreateLinearGradient(start.Place, end.Place, [start.Color, end.Color], SKShaderTileMode.Clamp);
        paint.Shader = run;
        canvas.DrawPath(path, paint);
    }

    internal void DrawVertices(SKVertices vertices, SKBlendMode blend, SKPaint paint)
    {
        // Compared by reference, so changed corners need a new object, as Mesh builds one for new
        // points or another tint.
        Note()?.Thing(vertices).Add(paint);
        canvas?.DrawVertices(vertices, blend, paint);
    }

    internal void DrawText(SKTextBlob text, float x, float y, SKPaint paint)
    {
        Note()?.Thing(text).Add(x, y).Add(paint);
        canvas?.DrawText(text, x, y, paint);
    }

    /// <summary>The sketch names all new pictures of a frame, so other cores can start on them at once.</summary>
    internal void DrawRaster(SpriteRaster raster, SKRect part, SKRect area, SKPaint paint)
    {
        Note()?.Thing(raster).Add(part).Add(area).Add(paint);
        if (canvas is null)
            raster.PaintAhead();
        else
            canvas.DrawImage(raster.ImageFor(card), part, area, smooth, paint);
    }

    /// <summary>
    /// The card stays null for a canvas without a GPU context, such as the bitmap canvas of Photo.
    /// </summary>
    internal void Use(SKCanvas real) => (canvas, card, sketch) = (real, real.Context as GRContext, null);

    internal void Use(Sketch notes) => (canvas, sketch) = (null, notes);

    internal void SetMatrix(in SKMatrix way)
    {
        Note()?.Add(way);
        canvas?.SetMatrix(way);
    }

    internal void RestoreToCount(int count)
    {
        Note();
        canvas?.RestoreToCount(count);
    }

    /// <summary>The line tells the calls apart, also those of one name.</summary>
    Sketch? Note([CallerLineNumber] int call = 0) => sketch?.Add(call);
}
