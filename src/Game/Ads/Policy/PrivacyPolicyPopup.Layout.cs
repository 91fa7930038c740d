/*
 * Builds the popup's canvas in code: a dimming backdrop and a card with texts, a divider and
 * buttons. Make creates the component, lets Layout fill its element fields and then adds it to the
 * canvas. The texts stay empty until Open writes the config into them. The distances between the
 * items are elements of their own, noted in gaps, so that Relayout can switch them off together
 * with the item above.
 */
namespace Cellora.Ads;

partial class PrivacyPolicyPopup
{
    const float CardWidth = 560;
    /// <summary>
    /// Stays the card's height when AutoFitHeight is off, as only Relayout turns on FitsHeight.
    /// </summary>
    const float UnfittedHeight = 660;
    const float PadSide = 40;
    /// <summary>
    /// 560 less 40 on either side leaves 480, the width of the divider and of the two wide buttons.
    /// </summary>
    const float Inner = CardWidth - 2 * PadSide;

    /// <summary>
    /// Pairs an item with the gap below it. The policy button comes last and has none.
    /// </summary>
    readonly List<(Element Item, Element Gap)> gaps = [];
    Canvas canvas = null!;
    SoundButton backdropButton = null!;
    Panel panel = null!;
    Label eyebrowText = null!;
    Label titleText = null!;
    Label bodyText1 = null!;
    Label bodyText2 = null!;
    Plate divider = null!;
    HexButton closeButton = null!;
    HexButton acceptButton = null!;
    HexButton policyButton = null!;

    public static SceneObject Make()
    {
        var popup = new PrivacyPolicyPopup();
        popup.canvas = popup.Layout();
        popup.canvas.Add(popup);
        return popup.canvas;
    }

    Canvas Layout() => new()
    {
        (backdropButton = new SoundButton("dimming")
        {
            Anchor = Anchor.Fill, Sound = null, With = { new Plate(Palette.Dimming) { Anchor = Anchor.Fill } },
        }),
        (panel = new Panel
        {
            Size = new(CardWidth, UnfittedHeight), Spacing = 0, CatchesPointer = true, Padding = new(PadSide, 44, PadSide, 44),
            With =
            {
                new Element // takes next to no room: the button hangs from it into the card's corner
                {
                    Size = new(Inner, 1),
                    With =
                    {
                        (closeButton = new HexButton(ButtonLook.Petrol, "icon_close", 68)
                        {
                            Name = "close", Anchor = Anchor.TopRight, Pivot = new(1, 1), Offset = new(12, 24),
                            Clicked = OnClickClose,
                        }),
                    },
                },
                (eyebrowText = Paragraph(Fonts.Badge, Palette.Lagoon)), Gap(eyebrowText, 28),
                (titleText = Paragraph(Fonts.Title, Palette.Slate)), Gap(titleText, 24),
                (bodyText1 = Paragraph(Fonts.Body, Palette.Umber)), Gap(bodyText1, 20),
                (bodyText2 = Paragraph(Fonts.Body, Palette.Umber)), Gap(bodyText2, 28),
                (divider = new Plate(Palette.Sand) { Size = new(Inner, 2) }), Gap(divider, 28),
                (acceptButton = new HexButton(ButtonLook.Amber, "Got it!")
                {
                    Width = Inner, IsSerious = true, Clicked = OnClickAccept,
                }),
                Gap(acceptButton, 24),
                (policyButton = new HexButton(ButtonLook.Quiet, "View Privacy Policy")
                {
                    Width = Inner, Clicked = OnClickPolicy,
                }),
            },
        }),
    };

    static Label Paragraph(Font font, Color color) => new("", font) { Wraps = true, Align = Align.Left, Color = color };

    /// <summary>
    /// The pair keeps the reference it is given, so the item's field must be set before this call.
    /// The initializers run in the order written, which sees to that.
    /// </summary>
    Element Gap(Element below, float height)
    {
        var gap = new Element { Height = height };
        gaps.Add((below, gap));
        return gap;
    }
}
