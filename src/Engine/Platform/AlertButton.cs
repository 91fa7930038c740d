using System.Numerics;
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>A hexagon stretched sideways that goes down when it is pressed.</summary>
sealed class AlertButton : Button
{
    public const float Tall = 84;

    /// <summary>What the points take from the room of the label, on both sides together.</summary>
    public const float Points = 2 * Point * Tall;

    const float Point = 0.289f;
    const float Corner = 0.17f * Tall;
    const float SideHeight = 6;
    const float EdgeHeight = 2.5f;
    const float PressDepth = 4;

    static readonly Font font = new(32, 700);

    readonly AlertButtonStyle style;
    readonly Label label;
    SKPath? shape;

    public AlertButton(string text, AlertButtonStyle style) : base(text)
    {
        (this.style, IsSerious) = (style, true); // an alert comes at any moment, and nobody can read its text twice
        Add(label = new Label(text, font)
        {
            Anchor = Anchor.Fill,
            SizeDelta = new(-Points, 0),
            Color = style.Text,
            Fit = Fit.Shrink,
        });
    }

    /// <summary>As wide as the whole label needs it.</summary>
    public override Vector2 PreferredSize => new(label.PreferredSize.X + Points, Tall);

    protected internal override void Draw(Painter painter)
    {
        Hexagon(painter, style.Side, -SideHeight);
        if (State != ControlState.Pressed)
            Hexagon(painter, style.Edge, 0);
        switch (State)
        {
            case ControlState.Pressed: Hexagon(painter, style.Pressed, -PressDepth); break;
            case ControlState.Hovered: Hexagon(painter, style.Hovered, -EdgeHeight); break;
            default: Hexagon(painter, style.Face, -EdgeHeight); break;
        }
    }

    protected override void ShowState() => label.Y = State == ControlState.Pressed ? -PressDepth : 0;

    /// <summary>A smaller hexagon with a wide round line around it has round corners.</summary>
    void Hexagon(Painter painter, Color color, float rise)
    {
        var paint = painter.Fill(color);
        (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, 2 * Corner, SKStrokeJoin.Round);
        painter.Canvas.Save();
        painter.Canvas.Translate(0, rise);
        painter.Canvas.DrawPath(shape ??= Shape(), paint);
        painter.Canvas.Restore();
    }

    SKPath Shape()
    {
        var top = Tall / 2 - Corner;
        var side = Width / 2 - Corner / MathF.Cos(MathF.PI / 6);
        var flat = side - top * 2 * Point;
        using var path = new SKPathBuilder();
        path.AddPoly([new(side, 0), new(flat, top), new(-flat, top), new(-side, 0), new(-flat, -top), new(flat, -top)]);
        return path.Detach();
    }
}
