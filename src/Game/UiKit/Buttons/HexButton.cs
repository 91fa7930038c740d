using System.Numerics;

namespace Cellora;

/// <summary>A button of the house: a stretched hexagon with a label, an icon or both.</summary>
partial class HexButton : SoundButton
{
    const float IconSize = 1.3f;
    const float IconGap = 0.45f;
    const float SingleIcon = 0.54f;
    const float Edge = 2.5f;

    /// <summary>Up to this height a button stands on a lower side.</summary>
    const float Low = 66;

    readonly HexShape outline = new();
    readonly HexShape face = new();

    string iconName;

    public HexButton(ButtonLook look, string text, string icon = "") : base(text.Length > 0 ? text : icon)
    {
        iconName = icon;
        Add(Layout(text));
        Look = look;
        Size = new(284, 84);
    }

    /// <summary>A plain hexagon that shows only an icon.</summary>
    public HexButton(ButtonLook look, string icon, float width) : this(look, "", icon) =>
        Size = new(width, width / HexOutline.Regular);

    public ButtonLook Look
    {
        get;
        set
        {
            IsSerious |= value is ButtonLook.Coral or ButtonLook.QuietLoss;
            Change(ref field, value);
        }
    }

    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            ShowState();
        }
    }

    /// <summary>A sprite's name, or empty. One whose name begins with "icon_" takes the colour of the text.</summary>
    public string Icon
    {
        get => iconName;
        set => Change(ref iconName, value);
    }

    public Font Font { get; set => Change(ref field, value); } = Fonts.Title;

    /// <summary>A smaller second line.</summary>
    public string Caption { get; set => Change(ref field, value); } = "";

    /// <summary>Coins, shown behind the text.</summary>
    public int? Price
    {
        get;
        set
        {
            IsSerious |= value is not null;
            Change(ref field, value);
        }
    }

    /// <summary>Looks disabled and shows a lock, but still reacts: the player is told what opens it.</summary>
    public bool Locked { get; set => Change(ref field, value); }

    /// <summary>Looks disabled, but still reacts: what it needs may have come since.</summary>
    public bool IsPale { get; set => Change(ref field, value); }

    /// <summary>Sinks with the face: the place for a picture or a text of one's own.</summary>
    public Element Face { get; } = new("face") { Anchor = Anchor.Fill };

    /// <summary>What its contents need between its points. It takes this width when its own is 0.</summary>
    public override Vector2 PreferredSize => new(lines.PreferredSize.X + Height / 2, Height);

    ControlState Shown => Locked || IsPale || Look == ButtonLook.Flat ? ControlState.Disabled : State;

    float SideDepth => Height > Low || Text.Length == 0 ? 6 : 4;

    protected override Vector2 Adapt(Vector2 given) => IsUnsized(0) ? PreferredSize : given;

    protected override void OnResized()
    {
        base.OnResized();
        SizeContents();
    }

    protected override void ShowState()
    {
        ShowContents();
        Sink(Face, SideDepth * Shown switch { ControlState.Pressed => 2 / 3f, ControlState.Disabled => 0.5f, _ => 0 });
    }

    protected override void Draw(Painter painter)
    {
        var colors = ButtonColors.Of(Look, Shown, Surface.IsCreamBelow(this));
        var top = Rect with { Y = Rect.Y - Sunk };
        outline.Draw(painter, Rect with { Y = Rect.Y - SideDepth }, colors.Side * Color);
        outline.Draw(painter, top, (colors.Edge.A > 0 ? colors.Edge : colors.Face) * Color);
        if (colors.Edge.A > 0)
            face.Draw(painter, new(top.X + Edge, top.Y, top.Width - 2 * Edge, top.Height - Edge), colors.Face * Color);
        Tint(colors.Text); // only now is it known what the button lies on
    }

    void Change<T>(ref T setting, T value)
    {
        setting = value;
        ShowState();
    }
}
