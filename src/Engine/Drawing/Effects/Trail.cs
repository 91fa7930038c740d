using System.Numerics;

namespace Cellora.Engine;

/// <summary>
/// A streak where this object has just been, in the world or on a canvas. It thins out and fades towards its old end.
/// </summary>
public sealed class Trail : Element
{
    List<(Vector2 Place, double Time)> marks = [];

    public Trail(string name = "") : base(name) => Add(new TrailFrame());

    /// <summary>How long a place stays in it.</summary>
    public float Seconds { get; set; } = 0.25f;

    /// <summary>At its head, in the units of this object.</summary>
    public float Thickness { get; set; } = 16;

    internal override bool Roams => true;

    protected internal override void Draw(Painter painter) =>
        painter.Ribbon(marks.ConvertAll(mark => FromWorld(mark.Place)), (0, Thickness), (Color.Fade(0), Color), isRound: true);

    internal override void OnCopied() => marks = [];

    internal void Clear() => marks.Clear();

    internal void Mark()
    {
        while (marks is [var oldest, _, ..] && oldest.Time < Clock.Time - Seconds)
            marks.RemoveAt(0);
        var here = ToWorld(Vector2.Zero);
        if (marks is not [.., var newest] || newest.Place != here && newest.Time < Clock.Time)
            marks.Add((here, Clock.Time));
    }
}
