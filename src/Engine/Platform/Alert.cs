using System.Numerics;

namespace Cellora.Engine;

/// <summary>One question on a canvas above everything else; what lies below gets no pointer.</summary>
sealed class Alert : Canvas
{
    const float Rise = 60;

    readonly AlertStyle style;
    readonly AlertPanel panel;

    public Alert(string title, string text, IReadOnlyList<AlertLink> links, string[] buttons, AlertStyle style) : base("Alert")
    {
        this.style = style;
        Order = int.MaxValue;
        CatchesPointer = true;
        BackAnswer = links.Count > 0 ? Alerts.Dismissed : buttons.Length - 1;
        Add(panel = new AlertPanel(title, text, links, [.. buttons.Select(MakeButton)], style));
    }

    public int BackAnswer { get; }

    public TaskCompletionSource<int> Answer { get; } = new();

    public void Open()
    {
        Scenes.Keep(this);
        this.OpacityTo(1, 0.2f).From(0).Unscaled();
        panel.OffsetTo(Vector2.Zero, 0.28f, Ease.OutBack).From(new(0, -Rise)).Unscaled();
    }

    protected internal override void Draw(Painter painter) => painter.Canvas.DrawPaint(painter.Fill(style.Shade));

    AlertButton MakeButton(string text, int index) =>
        new(text, index == 0 ? style.First : style.Other) { Clicked = () => Alerts.Close(this, index) };
}
