/*
 * Paints a hexagonal button from a side, a face and an icon, with a child label on top. ShowState
 * picks the sprites and text colour for the present state and hands the target depth to Sink,
 * whose tween writes sunk. Draw, the label's offset and the icon's centre all take their height
 * from sunk, so they move as one. Text, font and size feed into the sprites or the layout, so a
 * change of any of them must go through ShowState again.
 */
using System.Numerics;

namespace Cellora;

/// <summary>A button of the house: a stretched hexagon with a label, an icon or both.</summary>
sealed class HexButton : Button
{
    const float IconSize = 1.3f;
    const float IconGap = 0.45f;
    const float SingleIcon = 0.54f;
    const float PressSeconds = 0.07f;
    const float ReleaseSeconds = 0.14f;

    /// <summary>Lets a released face spring 4 % beyond its place.</summary>
    const float Spring = 1.04f;

    static readonly Color disabledText = Color.Hex("#A9C9C9");

    readonly ButtonLook look;
    readonly SpriteImage? icon;
    readonly Label label;

    SpriteImage? face;
    SpriteImage? side;
    float sunk;
    Tween? sinking;

    public HexButton(ButtonLook look, string text, string icon = "") : base(text.Length > 0 ? text : icon)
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

    /// <summary>
    /// Without text the icon scales with the button, otherwise with the font: at size 40 it is 52
    /// wide.
    /// </summary>
    float IconWidth => icon is null ? 0 : IsRegular ? Width * SingleIcon : Font.Size * IconSize;

    protected override void OnResized()
    {
        base.OnResized();
        // The constructor sets Size before it makes the label, and ShowState needs the label.
        if (label is not null)
            ShowState();
    }

    protected override void ShowState()
    {
        face = Sprites.Find(ButtonArt.Face(look, State, Height, IsRegular));
        // A disabled button has no side, and Draw leaves it out.
        side = State == ControlState.Disabled ? null : Sprites.Find(ButtonArt.Side(look, Height, IsRegular));
        label.Color = Foreground;
        Sink(ButtonArt.Depth(State));
    }

    protected override void Draw(Painter painter)
    {
        if (side is not null)
            painter.Sliced(side, Lowered(ButtonArt.SideDepth), Color);
        if (face is not null)
            painter.Sliced(face, Lowered(sunk), Color);
        if (icon is not null)
            painter.Picture(icon, Rect.Around(IconCentre, new(IconWidth)), Foreground);
    }

    /// <summary>Face, label and icon give way under the finger and spring back.</summary>
    void Sink(float depth)
    {
        sinking?.Kill();
        // Outside the tree it jumps to the goal, and no tween starts. Inside, this keeps the depth
        // but places the label anew, since text, font or width may have changed.
        Show(ActiveInTree ? sunk : depth);
        if (sunk == depth)
            return;
        sinking = depth > sunk
            ? Tween.Number(sunk, depth, PressSeconds, Show, Ease.OutCubic)
            : Tween.Number(sunk, depth, ReleaseSeconds, Show, Ease.OutBack).Overshoot(Spring);

        void Show(float down)
        {
            sunk = down;
            label.Offset = new(icon is null ? 0 : (IconWidth + Font.Size * IconGap) / 2, -sunk);
        }
    }

    Rect Lowered(float depth) => new(Rect.Left, Rect.Bottom - depth, Width, Height);

    /// <summary>
    /// Icon, gap and text are centred together. With font size 40 and a text 100 wide, the icon is
    /// 52 and the gap 18: the label moves to 35, the icon to 35 - 76 - 18 = -59, and the pair
    /// reaches from -85 to 85.
    /// </summary>
    Vector2 IconCentre => new(
        IsRegular ? 0 : label.X - (label.PreferredSize.X + IconWidth) / 2 - Font.Size * IconGap,
        -sunk);

    /// <summary>
    /// The disabled arm must stay first, as it overrules every look.
    /// </summary>
    Color Foreground => (look, State) switch
    {
        (_, ControlState.Disabled) => disabledText,
        (ButtonLook.Amber, _) => Palette.Slate,
        (ButtonLook.Coral, _) => Color.White,
        _ => Palette.Cream,
    };
}
