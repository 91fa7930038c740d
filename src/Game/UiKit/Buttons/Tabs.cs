namespace Cellora;

/// <summary>A track of choices of which one is raised.</summary>
class Tabs : Row
{
    readonly HexShape track = new();
    readonly HexButton[] buttons;
    readonly ButtonLook raised;

    public Tabs(params (string Text, string Icon)[] tabs) : this(ButtonLook.Cream, Fonts.Name, tabs) => Size = new(592, 76);

    protected Tabs(ButtonLook raised, Font font, (string Text, string Icon)[] tabs)
    {
        this.raised = raised;
        (Padding, ChildWidth, ChildHeight) = (new(7, 9, 7, 5), ChildSize.Fill, ChildSize.Fill);
        buttons = new HexButton[tabs.Length];
        foreach (var (index, (text, icon)) in tabs.Index())
            Add(buttons[index] = new HexButton(raised, text, icon) { Font = font, Clicked = () => Choose(index) });
        Selected = 0;
    }

    /// <summary>The player has chosen another tab. Setting <see cref="Selected"/> by code does not call this.</summary>
    public Action<int>? Chosen { get; set; }

    public int Selected
    {
        get;
        set
        {
            field = value;
            for (var i = 0; i < buttons.Length; i++)
                buttons[i].Look = i == value ? raised : ButtonLook.Bare;
        }
    }

    /// <summary>A tab's button: to hide it, or to pin a badge on it.</summary>
    public HexButton this[int index] => buttons[index];

    protected override void Draw(Painter painter) =>
        track.Draw(painter, Rect, Surface.IsCreamBelow(this) ? Palette.Sand : Palette.Ink.Fade(0.55f));

    void Choose(int index)
    {
        if (index == Selected)
            return;
        Selected = index;
        Chosen.Raise(index);
    }
}
