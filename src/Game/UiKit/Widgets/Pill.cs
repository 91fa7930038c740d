using System.Numerics;

namespace Cellora;

/// <summary>A word or a number on a round ground that grows with it: "You", "Limited", a score with its star.</summary>
class Pill : Row
{
    const float Tall = 36;

    public Pill(string text, Color ground, Color ink, string icon = "")
    {
        (Ground, Height, FitsWidth, Align, Spacing, Padding) = (ground, Tall, true, Align.Center, 6, new(11, 0, 11, 0));
        if (icon.Length > 0)
            Add(new Icon(icon, 26, icon.StartsWith("icon_", StringComparison.Ordinal) ? ink : null));
        Add(Label = new Label(text, Fonts.Badge) { Color = ink });
    }

    public Label Label { get; }

    public Color Ground { get; set; }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    /// <summary>Never narrower than a circle.</summary>
    protected override Vector2 Limit(Vector2 fitted) => new(Math.Max(fitted.X, fitted.Y), fitted.Y);

    protected override void Draw(Painter painter) => new Surface(Ground, Height).Draw(painter, Rect);
}
