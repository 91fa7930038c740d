using System.Numerics;

namespace Cellora.Engine;

/// <summary>A picture by name, in canvas units. It is rasterised when it is first drawn, as fine as the screen needs it.</summary>
public sealed class SpriteImage
{
    internal SpriteImage(string name, Vector2 size, Rect middle) => (Name, Size, Middle) = (name, size, middle);

    public string Name { get; }

    public Vector2 Size { get; }

    /// <summary>What stretches when the picture is sliced, from its lower left corner; the frame around it keeps its size.</summary>
    public Rect Middle { get; }
}
