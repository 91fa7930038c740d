using System.Numerics;

namespace Cellora.Engine;

/// <summary>A rectangle cut out of a picture, and where it is drawn.</summary>
/// <param name="Place">In the space of the sprite.</param>
/// <param name="Part">From (0, 0) at the picture's lower left corner to (1, 1) at its upper right.</param>
public readonly record struct SpritePiece(Rect Place, Rect Part)
{
    public static SpritePiece Whole(Rect place) => new(place, new(0, 0, 1, 1));

    /// <summary>Only this much of it, from the left and from below.</summary>
    public SpritePiece Cut(Vector2 share) => new(Cut(Place, share), Cut(Part, share));

    static Rect Cut(Rect area, Vector2 share) => area with { Width = area.Width * share.X, Height = area.Height * share.Y };
}
