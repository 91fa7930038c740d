namespace Cellora;

/// <summary>A short message that asks for nothing. It grows with its text and lets the pointer through.</summary>
sealed class Toast : Column
{
    const float WidestText = 528;
    const float FadeSeconds = 0.16f;
    const float Edge = 24;

    static readonly Surface surface = new(Palette.Ink, 24, Ring: Palette.Tide);

    readonly Label label = new("", Fonts.Strong) { Wraps = true, Color = Palette.Cream };

    /// <summary>Only the picture, for screens that show and hide it themselves.</summary>
    public Toast(string text)
    {
        (Padding, FitsWidth, FitsHeight) = (new(32, 17, 32, 17), true, true);
        Add(label);
        Text = text;
    }

    public string Text
    {
        get => label.Text;
        set
        {
            var line = new Label(value, label.Font).PreferredSize.X;
            (label.Text, label.Width) = (value, Math.Min(MathF.Ceiling(line) + 1, WidestText));
        }
    }

    /// <summary>
    /// Shows a message above all screens for a while, in place of the one before it. It hangs from the upper edge, because what a
    /// player wants to press next lies further down.
    /// </summary>
    public static Toast Show(string text, float seconds = 2)
    {
        foreach (var former in Scenes.FindAll<Toast>())
            if (former.Parent is Canvas { Name: nameof(Toast) } stage)
                stage.Destroy();

        var toast = new Toast(text) { Anchor = Anchor.Top, Pivot = new(0.5f, 1), Y = -Edge, Opacity = 0 };
        var canvas = Scenes.Keep(new Canvas(nameof(Toast)) { Order = DrawOrder.Toast, With = { toast } });
        toast.OpacityTo(1, FadeSeconds).Unscaled();
        toast.OpacityTo(0, FadeSeconds).After(FadeSeconds + seconds).Unscaled().OnComplete(canvas.Destroy);
        return toast;
    }

    protected override void Draw(Painter painter) => surface.Draw(painter, Rect);
}
