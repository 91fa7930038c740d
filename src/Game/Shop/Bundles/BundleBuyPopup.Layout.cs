/*
 * Builds the parts of the bundle popup that differ from bundle to bundle and keeps them in fields,
 * so that OnWillEnter can fill them for the type being sold.
 */
namespace Cellora.Shop;

partial class BundleBuyPopupHandler
{
    /// <summary>
    /// These four are null until Goods and OnCreated have run, and OnWillEnter writes to them
    /// unchecked, so it must come later.
    /// </summary>
    Pill tag = null!;
    Label worth = null!;
    StruckLabel txtPrevCoin = null!;
    Label txtNextCoin = null!;

    protected override Element Goods() => new Column
    {
        Align = Align.Top, Padding = new(0, 4, 0, 4),
        With = { (txtPrevCoin = new StruckLabel()), (txtNextCoin = new Label("", Fonts.Headline) { Color = Palette.Slate }) },
    };

    protected override void OnCreated()
    {
        base.OnCreated();
        window.Add(tag = new Pill("", Palette.Cream, Palette.Slate)
        {
            Anchor = Anchor.TopLeft, Pivot = new(0, 1), Offset = new(20, -16),
        });
        window.Add(new Plate(Palette.Amber, 48)
        {
            Anchor = Anchor.TopRight, Pivot = new(1, 1), Size = new(96), Offset = new(-20, -18),
            With =
            {
                (worth = new Label("", Fonts.Title) { Y = 12, Color = Palette.Slate }),
                new Label("value", Fonts.Badge) { Y = -18, Color = Palette.Slate },
            },
        });
        timer.Add(new WeekendCountdown(timer));
        buy.ClickedAsync = OnClickPurchase;
    }
}
