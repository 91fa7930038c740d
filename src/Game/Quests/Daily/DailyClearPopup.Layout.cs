/*
 * Builds the gift popup and keeps in fields the parts that the rest of the class changes later.
 * OnWillEnter writes message1 and decides whether the x2 button shows, while CoSelectAnimation
 * fills message2 and scales it in before the row of buttons.
 */
using Cellora.Shop;

namespace Cellora.Quests;

partial class DailyClearPopupHandler
{
    Label message1 = null!;
    RewardGift gift = null!;
    Label message2 = null!;
    Row btnRoot = null!;
    HexButton rewardBtnObj = null!;
    HexButton btnOk = null!;
    /// <summary>
    /// Not built by Layout but fetched in OnCreated; it may be null, and then the coins are paid
    /// without a flight.
    /// </summary>
    CoinUIControl? coinUi;

    protected override SceneObject Layout() => new PopupFrame("Your gift", 544)
    {
        Body =
        {
            Spacing = 20,
            With =
            {
                (message1 = new Label("", Fonts.Body) { Wraps = true, Color = Palette.Umber }),
                (gift = new RewardGift()),
                (message2 = new Label("", Fonts.Headline) { Color = Palette.Slate }),
                (btnRoot = new Row
                {
                    Spacing = 16, ChildWidth = ChildSize.Fill,
                    With =
                    {
                        (rewardBtnObj = new HexButton(ButtonLook.Petrol, "x2", "icon_video") { Clicked = OnClickWatchAds }),
                        (btnOk = new HexButton(ButtonLook.Amber, "OK") { Clicked = OnClickOK }),
                    },
                }),
            },
        },
    };
}
