/*
 * Builds the quest list's page: a scrolling column above a fixed foot that holds the count of
 * finished quests and the button to collect all rewards. Only the frame is made here;
 * DoDataExchange creates the rows, adds them to scroll.Body and sets the count and the button's
 * state.
 */
using Cellora.Shop;

namespace Cellora.Quests;

partial class QuestPopupHandler
{
    /// <summary>
    /// ListTop and FootHeight are cut from the stage to give the list its height, from which
    /// PitchFor sizes the rows. A stage of 1180 leaves 1180 - 124 - 96 = 960, so the pitch is 960 /
    /// (5 + 1) = 160.
    /// </summary>
    const float ListTop = 124;
    const float FootHeight = 96;

    /// <summary>The foot's ground runs from edge to edge, while its contents stay in the column.</summary>
    const float AcrossAnyWindow = 20000;

    ScrollColumn scroll = null!;
    /// <summary>
    /// Sits in scroll.Body ahead of the rows. CreateQuestList destroys the rows' owners one by one
    /// instead of emptying the body, so the badge outlives a rebuild.
    /// </summary>
    BundleBadgeCanvas badge = null!;
    Label questCount = null!;
    HexButton getAll = null!;

    protected override SceneObject Layout() => new PageFrame("Quests")
    {
        CatchesPointer = true,
        HasBanner = false,
        Back = OnClick_Form_back,
        Corner = { new CoinUIControl() },
        Stage =
        {
            (scroll = new ScrollColumn
            {
                Anchor = Anchor.Fill, OffsetMin = new(0, FootHeight), OffsetMax = new(0, -ListTop),
                Body = { Padding = new(PageFrame.Margin, 24, PageFrame.Margin, 20), With = { (badge = new()) } },
            }),
            new Element("foot")
            {
                Anchor = Anchor.FillBottom, Pivot = new(0.5f, 0), Height = FootHeight,
                With =
                {
                    new Plate(Palette.Ink) { Size = new(AcrossAnyWindow, FootHeight) },
                    new Plate(Palette.Idle) { Anchor = Anchor.Top, Size = new(AcrossAnyWindow, 2) },
                    new Row
                    {
                        Anchor = Anchor.Fill, Padding = new(PageFrame.Margin, 0, PageFrame.Margin, 0), Spacing = 10,
                        With =
                        {
                            new Icon("icon_quest", 44, Palette.Cream),
                            (questCount = new Label("", Fonts.Name) { Color = Palette.Cream }),
                            new Label("done", Fonts.Caption) { Grows = true, Align = Align.Left, Color = Palette.Mist },
                            (getAll = new HexButton(ButtonLook.Amber, "Get all", "icon_gift")
                            {
                                Size = new(256, 68), Font = Fonts.Name, Clicked = OnClickGetAll,
                            }),
                        },
                    },
                },
            },
        },
    };
}
