using System.Numerics;

namespace Cellora;

/// <summary>Draws lines that run from black to white below its object, each in front of those before it.</summary>
[Guarded]
sealed class LinePainter : Component
{
    int index;

    public void DrawHorizontalLine(Vector2 src, Vector2 dst, float width) => Owner.Add(new LineStrip("Child")
    {
        Z = index--, Points = [src, dst], StartWidth = width, EndWidth = width, StartColor = Color.Black,
    });
}
