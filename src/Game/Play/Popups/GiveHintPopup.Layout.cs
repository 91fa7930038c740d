/*
 * Builds the gift card and keeps in fields the parts that the handler changes later: OnWillEnter
 * writes the texts, and the coroutine opens the gift and moves the ribbon.
 */
using Cellora.Quests;

namespace Cellora.Play;

partial class GiveHintPopupHandler
{
    PopupFrame frame = null!;
    RewardGift gift = null!;
    Pill ribbon = null!;
    Label messageText = null!;
    Label hintAnimationText = null!;

    /// <summary>
    /// The texts given here only last until OnWillEnter replaces them. The button's own sound is
    /// off because OnClickGet plays the click itself, which also covers the escape key.
    /// </summary>
    protected override SceneObject Layout() => frame = new(DefaultTitle, 544)
    {
        Body =
        {
            Spacing = 24,
            With =
            {
                (gift = new RewardGift(new Icon("icon_hint", 144, Palette.Lagoon))
                {
                    (ribbon = new Pill("1", Palette.Amber, Palette.Slate, "icon_plus") { Offset = new(96, -84) }),
                }),
                (messageText = new Label(ForAdvertisement, Fonts.Body) { Color = Palette.Umber }),
                new Field
                {
                    new Icon("icon_hint", 36, Palette.Lagoon),
                    new Label("Your hints", Fonts.Body) { Grows = true, Align = Align.Left, Color = Palette.Umber },
                    (hintAnimationText = new Label("", Fonts.Name) { Color = Palette.Slate }),
                },
                new HexButton(ButtonLook.Amber, "Get") { Sound = null, Clicked = OnClickGet },
            },
        },
    };
}
