/*
 * Builds the counter's bar, made of a dark plate, the number, the coin and the plus. Layout also
 * fills the three fields that the rest of the class works on, so it has to run before HasPlus is
 * set or the number is written.
 */
namespace Cellora.Shop;

partial class CoinUIControl
{
    public const float Wide = 194;
    public const float CoinSize = 48;

    const float Tall = 59;
    const float PlusWidth = 60;
    const float Gap = 4; // on both sides of the number
    const float PressedDepth = 4;

    Image icon = null!;
    Label txtCoin = null!;
    Element btnPlus = null!;

    /// <summary>
    /// The number's right edge is left to HasPlus: of 194 units it gets 78 beside the plus and 130
    /// without it.
    /// </summary>
    Element Layout() => new("bar")
    {
        Anchor = Anchor.Fill,
        With =
        {
            new Plate(Palette.Ink.Fade(0.55f), CoinSize / 2) { Anchor = Anchor.FillWidth, SizeDelta = new(-4, CoinSize) },
            (txtCoin = new Label("", Fonts.Name)
            {
                Anchor = Anchor.Fill, OffsetMin = new(CoinSize + Gap, 0), Fit = Fit.Shrink, Color = Palette.Cream,
            }),
            (icon = new Icon("coin", CoinSize) { Anchor = Anchor.Left, X = CoinSize / 2 }),
            (btnPlus = new Plus { Anchor = Anchor.Right, X = -PlusWidth / 2 }),
        },
    };

    /// <summary>Looks like a button, and leaves the pointer to the counter.</summary>
    sealed class Plus : Element
    {
        readonly HexShape shape = new();
        readonly HexShape face = new();

        public Plus() : base("plus")
        {
            Size = new(PlusWidth, PlusWidth / HexOutline.Regular);
            Add(new Icon("icon_plus", 32, Palette.Cream));
        }

        protected override void Draw(Painter painter)
        {
            // The look follows the counter's state, so a plus must stand below a CoinUIControl.
            var colors = ButtonColors.Of(ButtonLook.Petrol, FindAbove<CoinUIControl>()!.State, false);
            // Taking off the plus's own Y keeps the side in place while the face sinks onto it.
            shape.Draw(painter, Rect with { Y = Rect.Y - 6 - Y }, colors.Side);
            // A look without an edge colour gets the face's here, so no rim shows.
            shape.Draw(painter, Rect, colors.Edge.A > 0 ? colors.Edge : colors.Face);
            face.Draw(painter, new(Rect.X + 2.5f, Rect.Y, Width - 5, Height - 2.5f), colors.Face);
        }
    }
}
