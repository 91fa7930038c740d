using System.Numerics;

namespace Cellora;

/// <summary>A field with an icon, a name and a switch. It reacts as a whole.</summary>
sealed class SwitchRow : HexSwitch
{
    const float Margin = 12;

    readonly (string On, string Off) icons;
    readonly Icon picture;
    readonly Label label;

    /// <param name="text">What it switches.</param>
    /// <param name="icon">Empty for none.</param>
    /// <param name="iconWhenOff">For things that have a crossed-out icon.</param>
    public SwitchRow(string text, string icon = "", string? iconWhenOff = null) : base(text)
    {
        icons = (icon, iconWhenOff ?? icon);
        Size = new(0, Field.Tall);
        Add(new Row
        {
            Anchor = Anchor.Fill,
            Padding = new(16, 0, TrackSize.X + Margin + 4, 0),
            Spacing = 12,
            With =
            {
                (picture = new Icon(icon, 36) { Active = icon.Length > 0 }),
                (label = new Label(text, Fonts.Strong) { Fit = Fit.Shrink }),
            },
        });
        ShowState();
    }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }

    protected override Vector2 TrackCentre => new(Rect.Right - Margin - TrackSize.X / 2, Rect.Center.Y);

    protected override void ShowState()
    {
        base.ShowState();
        picture.Picture = IsOn ? icons.On : icons.Off;
        picture.Color = IsOn && Interactable ? Palette.Slate : Palette.Umber;
        label.Color = Interactable ? Palette.Slate : Palette.Umber;
    }

    protected override void Draw(Painter painter)
    {
        Surface.Field.Draw(painter, Rect);
        base.Draw(painter);
    }
}
