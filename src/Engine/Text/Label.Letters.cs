using System.Numerics;
using SkiaSharp;

namespace Cellora.Engine;

// Letters that move by themselves. They are counted in the text as it shows, without its tags.
partial class Label
{
    (TextPicture Whole, TextPicture[] Each)? letters;

    /// <summary>Asked for each letter whenever it is drawn: how it is moved and turned, in the space of this label.</summary>
    public event Func<int, Matrix3x2>? Bend;

    public int LetterCount => Fitting.Layout.Text.Text.Length;

    TextPicture[] Letters
    {
        get
        {
            var whole = Picture;
            if (letters?.Whole != whole)
                letters =
                    (whole, [.. Enumerable.Range(0, LetterCount).Select(i => new TextPicture(Fitting.Layout, Side.X, only: i))]);
            return letters.Value.Each;
        }
    }

    /// <summary>From the space of its picture into that of the label.</summary>
    Matrix3x2 Placement => Matrix3x2.CreateScale(Fitting.Scale) * Matrix3x2.CreateTranslation(Shown.Left, Shown.Top);

    /// <summary>Where a letter stands before it is bent, as high as its line.</summary>
    public Rect LetterArea(int index) => Letters[index].Area.Transform(Placement);

    /// <summary>False for a blank, and for what shares one glyph with the letter before it.</summary>
    public bool IsLetterVisible(int index) =>
        Letters[index].Area.Width > 0 && !char.IsWhiteSpace(Fitting.Layout.Text.Text[index]);

    /// <summary>All that <see cref="Bend"/> does to a letter.</summary>
    public Matrix3x2 BendOf(int index)
    {
        var all = Matrix3x2.Identity;
        foreach (var bend in Delegate.EnumerateInvocationList(Bend))
            all *= bend(index);
        return all;
    }

    void DrawBent(Painter painter)
    {
        var (each, placement) = (Letters, Placement);
        for (var i = 0; i < each.Length; i++)
        {
            var way = placement * BendOf(i);
            painter.Canvas.Save();
            painter.Canvas.Concat(new SKMatrix(way.M11, way.M21, way.M31, way.M12, way.M22, way.M32, 0, 0, 1));
            each[i].Draw(painter, Color);
            painter.Canvas.Restore();
        }
    }
}
