namespace Cellora.Flow;

/// <summary>A plain hexagon with its name below it, which reacts too.</summary>
class MenuButton : HexButton
{
    public MenuButton(string caption, string icon, float width) : base(ButtonLook.Petrol, icon, width) =>
        Add(new Label(caption, Fonts.Caption with { Weight = 600 })
        {
            Anchor = Anchor.Bottom, Y = -22, Size = new(width + 16, 40), Color = Palette.Cream, CatchesPointer = true,
        });
}
