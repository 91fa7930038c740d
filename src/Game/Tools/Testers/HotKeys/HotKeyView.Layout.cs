/*
 * Builds the canvas that carries this component and, beside it, the curtain with the two listings.
 * The curtain starts inactive and is itself a button that fills the canvas, so a click on it hides
 * the list.
 */
namespace Cellora.Tools;

partial class HotKeyView
{
    Button curtain = null!;
    Label globalHotkeyText = null!;
    Label localHotkeyText = null!;

    public SceneObject Layout() => new Canvas
    {
        Order = DrawOrder.Testers + 1,
        With =
        {
            this,
            (curtain = new Button("curtain")
            {
                Active = false,
                Anchor = Anchor.Fill,
                Clicked = OnClickAnywhere,
                With =
                {
                    new Plate(Palette.Ink) { Anchor = Anchor.Fill },
                    new Column
                    {
                        Anchor = Anchor.Fill,
                        Padding = 32,
                        Spacing = 16,
                        With = { (globalHotkeyText = Listing()), (localHotkeyText = Listing()) },
                    },
                },
            }),
        },
    };

    /// <summary>
    /// Markup is on because the headings and HotKeyBinding.ToString write bold and colour tags.
    /// </summary>
    static Label Listing() => new("", Fonts.Body) { Markup = true, Wraps = true, Align = Align.Left, Color = Palette.Cream };
}
