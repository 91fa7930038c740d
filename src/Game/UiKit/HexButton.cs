using System.Numerics;

namespace Cellora;

/// <summary>A button of the house: a stretched hexagon with a label, an icon or both.</summary>
public sealed class HexButton : Button
{
    const float IconSize = 1.3f;
    const float IconGap = 0.45f;
    const float SingleIcon = 0.54f;

    static readonly Color disabledText = Color.Hex("#A9C9C9");

    readonly ButtonLook look;
    readonly SpriteImage? icon;
    readonly Label label;

    SpriteImage? body;

    public HexButton(ButtonLook look, string text, string icon = "") : base(text)
    {
        this.look = look;
        this.icon = icon.Length > 0 ? Sprites.Find(icon) : null;
        CatchesPointer = true;
        Size = new(284, 84);
        Add(label = new Label(text, Fonts.Title));
        ShowState();
    }

    /// <summary>A plain hexagon that shows only an icon.</summary>
    public HexButton(ButtonLook look, string icon, float width) : this(look, "", icon) => Size = new(width, width / HexOutline.Regular);

    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            ShowState();
        }
    }

    public Font Font
    {
        get => label.Font;
        set
        {
            label.Font = value;
            ShowState();
        }
    }

    bool IsRegular => label.Text.Length == 0;

    float IconWidth => icon is null ? 0 : IsRegular ? Width * SingleIcon : Font.Size * IconSize;

    protected override void OnResized()
    {
        base.OnResized();
        if (label is not null)
            ShowState();
    }

    protected override void ShowState()
    {
        body = Sprites.Find(ButtonArt.Find(look, State, Height, IsRegular));
        label.Color = Foreground;
        label.Offset = new(icon is null ? 0 : (IconWidth + Font.Size * IconGap) / 2, -ButtonArt.Depth(State));
    }

    protected override void Draw(Painter painter)
    {
        if (body is not null)
            painter.Sliced(body, new(Rect.Left, Rect.Bottom - ButtonArt.Side, Width, Height + ButtonArt.Side), Color);
        if (icon is not null)
            painter.Picture(icon, Rect.Around(IconCentre, new(IconWidth)), Foreground);
    }

    Vector2 IconCentre => new(
        IsRegular ? 0 : label.X - (label.PreferredSize.X + IconWidth) / 2 - Font.Size * IconGap,
        -ButtonArt.Depth(State));

    Color Foreground => (look, State) switch
    {
        (_, ControlState.Disabled) => disabledText,
        (ButtonLook.Amber, _) => Palette.Slate,
        (ButtonLook.Coral, _) => Color.White,
        _ => Palette.Cream,
    };
}
