namespace Cellora.Shop;

/// <summary>What something used to be, with a line through it.</summary>
sealed class StruckLabel : Label
{
    public StruckLabel() : base("", Fonts.Body)
    {
        Color = Palette.Umber;
        Add(new Plate(Palette.CoralText) { Anchor = Anchor.FillWidth, SizeDelta = new(12, 3) });
    }

    /// <summary>Without a text it leaves no gap.</summary>
    public void Show(string? text) => (Text, Active) = (text ?? "", !string.IsNullOrEmpty(text));
}
