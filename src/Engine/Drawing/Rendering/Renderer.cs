using System.Numerics;
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>
/// Draws what the cameras see, from the camera with the least depth to the one with the greatest, and above them the canvases that
/// have no camera.
/// </summary>
static class Renderer
{
    // Shadows, outlines and long texts reach beyond the bounds of their graphic; so much further out nothing is drawn any more.
    const float Overhang = 1;

    /// <summary>New pictures that would fill this part of the screen are worth a frame's wait.</summary>
    const float WorthWaiting = 0.125f;

    static readonly DrawList list = new();
    static readonly Painter painter = new();
    static readonly SKRoundRect roundRect = new();

    [OutlivesReset]
    static Sketch next = new();
    [OutlivesReset]
    static Sketch shown = new();

    /// <summary>The target shows a picture that may stand for one more frame.</summary>
    static bool mayWait;

    /// <summary>Where the window wants its next picture; nothing is drawn without one.</summary>
    internal static SKCanvas? Target
    {
        get;
        set
        {
            if (value != field)
                Forget();
            field = value;
        }
    }

    /// <summary>The last frame has put a new picture on the target.</summary>
    internal static bool HasDrawn { get; private set; }

    /// <summary>The target has lost its picture: the next frame draws, even if it looks the same.</summary>
    internal static void Forget()
    {
        shown.Clear();
        mayWait = false;
    }

    /// <summary>
    /// Sketches the frame first, and draws it only if it differs from the one that the target shows. A sketch that names much that is
    /// new, such as that of a new page, is drawn a frame later: other threads paint its pictures meanwhile.
    /// </summary>
    internal static void Draw()
    {
        HasDrawn = false;
        if (Target is null)
            return;

        Prepare();
        var known = SpriteRasters.Bytes;
        next.Clear();
        painter.Canvas.Use(next.Add(Screen.Width, Screen.Height));
        DrawPasses();
        if (next.IsLike(shown))
            return;

        App.Stir();
        if (mayWait && SpriteRasters.Bytes - known > WorthWaiting * SpriteRasters.OneScreen)
        {
            mayWait = false;
            return;
        }
        (shown, next, HasDrawn, mayWait) = (next, shown, true, true);
        Paint(Target);
    }

    internal static void Draw(SKCanvas canvas)
    {
        Prepare();
        Paint(canvas);
    }

    /// <summary>What one camera sees, enabled or not, on a canvas of any shape: its height stays, its width follows.</summary>
    internal static void Draw(SKCanvas canvas, Camera camera, Vector2 pixels)
    {
        Prepare();
        painter.Canvas.Use(canvas);
        canvas.Clear((camera.Background ?? Color.Clear).ToSkia());
        Draw(new DrawPass(camera), Rect.Around(camera.View.Center, pixels * (2 * camera.Size / pixels.Y)), pixels);
    }

    internal static void Reset()
    {
        (Target, HasDrawn) = (null, false);
        next.Clear();
        Forget();
        list.Clear();
        Sprites.Reset();
    }

    static void Prepare()
    {
        Sprites.FollowScale();
        list.Fill();
    }

    static void Paint(SKCanvas canvas)
    {
        painter.Canvas.Use(canvas);
        canvas.ResetMatrix();
        canvas.Clear(SKColors.Black);
        DrawPasses();
        canvas.ResetMatrix();
        SpriteRasters.MakeRoom();
    }

    static void DrawPasses()
    {
        foreach (var pass in list.Passes)
        {
            if (pass.Camera?.Background is { } color)
            {
                painter.Opacity = 1;
                painter.Canvas.DrawPaint(painter.Fill(color));
            }
            Draw(pass, pass.Camera?.View ?? Rect.Around(Vector2.Zero, Screen.Units / Screen.UnitsPerWorld), Screen.Size);
        }
    }

    static void Draw(DrawPass pass, Rect view, Vector2 pixels)
    {
        var scale = pixels / view.Size;
        var toScreen = new Matrix3x2(scale.X, 0, 0, -scale.Y, -view.Left * scale.X, view.Top * scale.Y);
        var seen = view.Grow(Overhang);
        var clip = DrawList.NoClip;
        var unclipped = painter.Canvas.Save();
        foreach (ref readonly var rank in list.Ranks)
        {
            ref readonly var entry = ref list[rank];
            if (!pass.Shows(entry, rank) || !entry.Graphic.Visible) // it may have failed in the sketch
                continue;

            try
            {
                if (!entry.Graphic.Roams && !entry.Graphic.WorldBounds.Overlaps(seen))
                    continue;
                if (entry.Clip != clip)
                    Clip(clip = entry.Clip, unclipped, toScreen);
                Draw(entry, toScreen);
            }
            catch (Exception exception)
            {
                Clip(clip = DrawList.NoClip, unclipped, toScreen);
                entry.Graphic.HideFailed(exception);
            }
        }
        painter.Canvas.RestoreToCount(unclipped);
    }

    static void Draw(in DrawEntry entry, Matrix3x2 toScreen)
    {
        var matrix = entry.Graphic.World * toScreen;
        painter.Density = MathF.Sqrt(Math.Abs(matrix.GetDeterminant()));
        if (painter.Density == 0)
            return; // scaled to nothing

        painter.Canvas.SetMatrix(ToSkia(matrix));
        painter.Opacity = entry.Opacity;
        entry.Graphic.Draw(painter);
    }

    /// <summary>Takes back all clips down to the state that was saved first, and sets this one.</summary>
    static void Clip(int clip, int unclipped, Matrix3x2 toScreen)
    {
        painter.Canvas.RestoreToCount(unclipped);
        painter.Canvas.Save();
        Clip(clip, toScreen);
    }

    static void Clip(int clip, Matrix3x2 toScreen)
    {
        if (clip == DrawList.NoClip)
            return;

        var (element, outer) = list.Clips[clip];
        Clip(outer, toScreen);
        painter.Canvas.SetMatrix(ToSkia(element.World * toScreen));
        var rect = element.Rect;
        roundRect.SetRect(new(rect.Left, rect.Bottom, rect.Right, rect.Top), element.ClipRadius, element.ClipRadius);
        painter.Canvas.ClipRoundRect(roundRect, antialias: true);
    }

    static SKMatrix ToSkia(Matrix3x2 matrix) =>
        new(matrix.M11, matrix.M21, matrix.M31, matrix.M12, matrix.M22, matrix.M32, 0, 0, 1);
}
