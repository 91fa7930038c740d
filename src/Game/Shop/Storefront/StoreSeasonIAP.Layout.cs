/*
 * Builds a season tile: a window with two pictures, a column of three texts, and the buy button.
 * The constructor runs it once, and the blanks are filled later by Init and ApplySetting.
 */
namespace Cellora.Shop;

partial class StoreSeasonIAPHandler
{
    OfferWindow window = null!;
    Image motif = null!;
    Image icon = null!;
    Label title = null!;
    Label description = null!;
    Label specialText = null!;
    PriceButton buy = null!;

    /// <summary>
    /// Assigns the fields that Init writes to, so it must come first; a second run would add the
    /// children again.
    /// </summary>
    void Layout()
    {
        (Surface, Height, Padding, Spacing) = (Surface.Row, 164, 16, 16);
        Add(window = new OfferWindow("", 132)
        {
            Width = 156,
            With = { (motif = new Icon("", 100) { X = -22, Y = 8 }), (icon = new Icon("", 80) { X = 34, Y = -22 }) },
        });
        Add(new Column
        {
            Grows = true, Spacing = 6,
            With =
            {
                (title = new Label("", Fonts.Name) { Wraps = true, Align = Align.Left, Color = Palette.Slate }),
                (description = new Label("", Fonts.Title) { Fit = Fit.Shrink, Align = Align.Left, Color = Palette.Slate }),
                (specialText = new Label("", Fonts.Caption) { Fit = Fit.Shrink, Align = Align.Left, Color = Palette.Umber }),
            },
        });
        // Amber is only the starting look, as the shop sets it again for each tile shown.
        Add(buy = new PriceButton(ButtonLook.Amber) { Size = new(152, 76), Font = Fonts.Name, ClickedAsync = BuySeasonIAP });
    }
}
