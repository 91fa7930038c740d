namespace Cellora;

/// <summary>
/// A plain fill: a strip, a line, a dimming, or with a radius a rounded ground. It does not arrange its children.
/// </summary>
sealed class Plate : Element, IGround
{
    public Plate(Color color, float radius = 0) => (Color, Radius) = (color, radius);

    public float Radius { get; set; }

    public Color Ring { get; set; }

    public Surface Surface => new(Color, Radius, Ring: Ring);

    protected override void Draw(Painter painter) => Surface.Draw(painter, Rect);
}
