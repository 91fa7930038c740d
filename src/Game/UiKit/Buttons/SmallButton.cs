namespace Cellora;

/// <summary>
/// A button for rows and for the lesser things of a panel. It is as wide as its text, unless it is given a width.
/// </summary>
sealed class SmallButton : HexButton
{
    public SmallButton(ButtonLook look, string text, string icon = "") : base(look, text, icon)
    {
        Font = look is ButtonLook.Quiet or ButtonLook.QuietLoss ? Fonts.Badge : Fonts.Name;
        Size = new(0, 60);
    }
}
