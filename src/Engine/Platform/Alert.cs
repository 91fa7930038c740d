using System.Numerics;

namespace Cellora.Engine;

/// <summary>One question on a canvas above everything else; what lies below gets no pointer.</summary>
sealed class Alert : Canvas
{
    const float Rise = 60;

    readonly AlertStyle style;
    readonly AlertPanel panel;
    readonly AlertField[] fields;

    public Alert(string title, string text, IReadOnlyList<AlertLink> links, AlertField[] fields, string[] buttons, AlertStyle style)
        : base("Alert")
    {
        this.style = style;
        this.fields = fields;
        Order = OwnPages.Order - 1;
        CatchesPointer = true;
        BackAnswer = links.Count + fields.Length > 0 ? Alerts.Dismissed : buttons.Length - 1;
        foreach (var field in fields)
        {
            field.Changed += () => GoOnFrom(field);
            field.Submitted += () => Click(0);
        }
        Add(panel = new AlertPanel(title, text, links, fields, [.. buttons.Select(MakeButton)], style));
    }

    public int BackAnswer { get; }

    public TaskCompletionSource<int> Answer { get; } = new();

    public void Open()
    {
        Input.Consume(Key.Escape); // held since before, its end would answer a question that nobody has read
        Scenes.Keep(this);
        this.OpacityTo(1, 0.2f).From(0).Unscaled();
        panel.OffsetTo(Vector2.Zero, 0.28f, Ease.OutBack).From(new(0, -Rise)).Unscaled();
        fields.FirstOrDefault()?.Edit();
    }

    protected internal override void Draw(Painter painter) => painter.Canvas.DrawPaint(painter.Fill(style.Shade));

    AlertButton MakeButton(string text, int index) =>
        new(text, index == 0 ? style.First : style.Other) { Clicked = () => Click(index) };

    /// <summary>A field that is still empty has to be filled in before the first button counts.</summary>
    void Click(int button)
    {
        if (button == 0 && Array.Find(fields, field => field.Text == "") is { } empty)
            empty.Edit();
        else
            Alerts.Close(this, button);
    }

    /// <summary>A full field hands over to the next one.</summary>
    void GoOnFrom(AlertField field)
    {
        if (field.Text.Length == field.MaxLength)
            fields.ElementAtOrDefault(Array.IndexOf(fields, field) + 1)?.TakeOver(byItself: true);
    }
}
