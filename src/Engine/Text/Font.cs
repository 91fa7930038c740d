namespace Cellora.Engine;

/// <summary>
/// How letters look: their size in canvas units, their weight (400 regular, 500 medium, 600 strong, 700 bold) and, if wanted, an
/// outline around them.
/// </summary>
public readonly record struct Font(float Size, int Weight = 400, float Outline = 0, Color OutlineColor = default)
{
    /// <summary>From one base line to the next.</summary>
    public float LineHeight => Size * Typefaces.LineHeight;
}
