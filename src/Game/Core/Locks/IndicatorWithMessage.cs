namespace Cellora;

/// <summary>
/// Lies over all screens and lets no touch through, seen or unseen: its curtain stops the pointer, its collider stops rays into
/// the world. Only consent windows and alerts are above it.
/// </summary>
sealed class IndicatorWithMessage : Canvas
{
    const string Loading = "Loading...";
    const float Darkness = 0.8f;
    const float Everywhere = 1e9f;

    readonly Cover curtain;
    readonly Label message;
    readonly HexSpinner indicator;

    public IndicatorWithMessage() : base(nameof(IndicatorWithMessage))
    {
        (Order, Active) = (DrawOrder.Lock, false);
        Add(curtain = new Cover("curtain") { CatchesPointer = true });
        Add(indicator = new HexSpinner { Y = 64 });
        Add(message = new Label("", Fonts.Name)
        {
            Y = -48,
            Pivot = new(0.5f, 1),
            Width = 544,
            Align = Align.Top,
            Wraps = true,
            Color = Palette.Cream,
        });
        Add(new BoxCollider { Center = new(0, 0, -Everywhere), Size = new(Everywhere, Everywhere, 0) });
    }

    public string Text
    {
        get => message.Text;
        set => message.Text = value;
    }

    public void Show(bool enableCurtain, string? text, bool enableIndicator)
    {
        Active = true;
        curtain.Alpha = enableCurtain ? Darkness : 0;
        Text = enableCurtain ? text ?? Loading : "";
        indicator.Active = enableCurtain || enableIndicator;
    }

    public void Hide() => Active = false;
}
