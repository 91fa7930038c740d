/*
 * Builds the card that pays out a quest's reward. The labels start empty: OnWillEnter fills the
 * message and ShowAmount the coins, so both need the fields that Layout assigns. Either button
 * ends in GainReward, the video one by way of the ad.
 */
namespace Cellora.Quests;

partial class QuestCompletePopupHandler
{
    /// <summary>The card stands above the middle by this part of the height beyond the lowest window's.</summary>
    const float TallScreenLift = 0.25f;
    /// <summary>
    /// In a window 1280 high the anchor lies at 960 and the offset takes off 240, so the card's
    /// point is at 720, 80 above the middle; at 960 the lift is zero.
    /// </summary>
    const float LowestWindow = 960;

    PopupFrame frame = null!;
    Label message1 = null!;
    RewardGift gift = null!;
    Label message3 = null!;
    HexButton btnOk = null!;
    HexButton btnVideo = null!;

    protected override SceneObject Layout() => frame = new PopupFrame(width: 544)
    {
        Card = { Anchor = Anchor.At(0.5f, 0.5f + TallScreenLift), Offset = new(0, -LowestWindow * TallScreenLift) },
        Body =
        {
            Spacing = 20,
            With =
            {
                (message1 = new Label("", Fonts.Title) { Wraps = true, Color = Palette.Slate }),
                (gift = new RewardGift()),
                (message3 = new Label("", Fonts.Headline) { Color = Palette.Slate }),
                new Row
                {
                    Spacing = 16, ChildWidth = ChildSize.Fill,
                    With =
                    {
                        (btnVideo = new HexButton(ButtonLook.Petrol, "x2", "icon_video") { Clicked = OnClickWatchAds }),
                        (btnOk = new HexButton(ButtonLook.Amber, "OK") { Clicked = OnClickOk }),
                    },
                },
            },
        },
    };
}
