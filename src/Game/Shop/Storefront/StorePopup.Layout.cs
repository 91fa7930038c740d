/*
 * Builds the shop page: a scrolling list with the season tiles, the coin packs and the no-ads row,
 * and below it a foot that doesn't scroll, with free coins and restore. Layout calls the helper
 * methods, which return one piece each and keep its controls in fields. The handler's other
 * methods fill and switch those controls, so they depend on Layout having run.
 */
namespace Cellora.Shop;

partial class StorePopupHandler
{
    /// <summary>
    /// The page's column less a margin on both sides; the window and the foot share it, so their
    /// edges line up.
    /// </summary>
    const float ListWidth = PageFrame.ColumnWidth - 2 * PageFrame.Margin;
    const float FootHeight = 132;
    const float NoAdsHeight = 112;

    /// <summary>Above the first thing in the list; a pack's tag reaches beyond its tile.</summary>
    const float RoomAbove = 8;
    const float RoomForTags = 28;

    /// <summary>The foot's ground reaches across any window.</summary>
    const float FootWidth = 16_000;

    /// <summary>
    /// Layout assigns all of these controls; until then they are null, whatever their types say.
    /// </summary>
    CoinUIControl coins = null!;
    ScrollColumn scroll = null!;
    OfferWindow shopWindow = null!;
    StoreSeasonIAPHandler[] seasonTiles = null!;
    CoinPackTile[] packs = null!;
    Field removeAds = null!;
    Field removeAdsOwned = null!;
    PriceButton removeAdsPrice = null!;
    HexButton freeCoins = null!;
    Column freeCoinTimer = null!;
    Label freeCoinTimerText = null!;
    ProgressBar freeCoinProgress = null!;
    HexButton restoreButton = null!;

    protected override SceneObject Layout()
    {
        // Tiles and packs come before the frame, because its initializers and PackRow read them by
        // index.
        seasonTiles = [MakeSeasonTile(), MakeSeasonTile()];
        // The pictures count from 1 and follow the order of coinPacks: the first pack gets
        // "coins_1", the sixth "coins_6".
        packs = [.. coinPacks.Select((pack, i) => new CoinPackTile(pack.Id, $"coins_{i + 1}", pack.Tag, OnClickBuyItem))];
        var frame = new PageFrame("Shop")
        {
            CatchesPointer = true, HasBanner = false, Back = Close, BackButton = { Name = "close", Icon = "icon_close" },
            Corner = { (coins = new CoinUIControl { HasPlus = false, Width = 150 }) },
            Body =
            {
                Spacing = 0,
                With =
                {
                    (scroll = new ScrollColumn
                    {
                        Body =
                        {
                            Padding = new(0, 32, 0, RoomAbove), Spacing = 28,
                            With =
                            {
                                (shopWindow = new OfferWindow("coins_6", 158) { Width = ListWidth, Ground = Palette.Lagoon }),
                                seasonTiles[0], seasonTiles[1],
                                PackRow(0), PackRow(3),
                                NoAds(), NoAdsOwned(),
                            },
                        },
                    }),
                    Foot(),
                },
            },
        };
        // The animation takes the stage and the backdrop from the finished frame, so it can only
        // be added here.
        Owner.Add(new RiseAnimation(frame.Stage, frame.Backdrop));
        return frame;
    }

    /// <summary>
    /// Three tiles of equal width. PackRow(3) takes packs 3, 4 and 5, so coinPacks must hold at
    /// least six or the layout throws.
    /// </summary>
    Row PackRow(int first) =>
        new() { Spacing = 16, ChildWidth = ChildSize.Fill, With = { packs[first], packs[first + 1], packs[first + 2] } };

    /// <summary>
    /// The list holds both this row and NoAdsOwned. Each has its own field, so that either can be
    /// hidden.
    /// </summary>
    Field NoAds() => removeAds = new Field
    {
        Name = "removeads", Surface = Surface.Row, Height = NoAdsHeight, Padding = new(20, 0, 16, 0), Spacing = 16,
        With =
        {
            new Icon("no_ads", 88),
            new Column
            {
                Grows = true, Spacing = 4,
                With =
                {
                    new Label("No ads", Fonts.Name) { Color = Palette.Slate },
                    new Label("Free with any purchase", Fonts.Caption) { Color = Palette.Umber },
                },
            },
            (removeAdsPrice = new PriceButton(ButtonLook.Petrol)
            {
                Size = PriceButton.Small, Font = Fonts.Name, ClickedAsync = OnClickRemoveAds,
            }),
        },
    };

    /// <summary>
    /// It has the same height as the row with the price, so that swapping the two doesn't shift the
    /// list.
    /// </summary>
    Field NoAdsOwned() => removeAdsOwned = new Field
    {
        Surface = Surface.FlatRow, Height = NoAdsHeight, Padding = new(20, 0, 32, 0), Spacing = 16,
        With =
        {
            new Icon("no_ads", 88),
            new Label("No ads", Fonts.Name) { Grows = true, Align = Align.Left, Color = Palette.Cream },
            new Icon("icon_check", 48, Palette.Mist),
        },
    };

    /// <summary>
    /// The plate is much wider than the foot, while the buttons keep to ListWidth: with their
    /// spacing they take 366 + 12 + 214 = 592 of it.
    /// </summary>
    Element Foot() => new("foot")
    {
        Size = new(ListWidth, FootHeight),
        With =
        {
            new Plate(Surface.Strip.Face) { Anchor = Anchor.FillHeight, Width = FootWidth },
            new Row
            {
                Anchor = Anchor.Fill, Align = Align.Center, Spacing = 12, Padding = new(0, 6, 0, 0),
                With =
                {
                    (freeCoins = new HexButton(ButtonLook.Petrol, "Free coins")
                    {
                        Width = 366, Font = Fonts.Name, Clicked = OnClickFacebookLike, Face = { CoolingDown() },
                    }),
                    (restoreButton = new HexButton(ButtonLook.Petrol, "Restore")
                    {
                        Width = 214, Font = Fonts.Name, ClickedAsync = OnClickRestore,
                    }),
                },
            },
        },
    };

    /// <summary>
    /// Lies on the face of the free coins button. While it shows, ShowFreeCoins empties the
    /// button's own text and icon, or they would share the space.
    /// </summary>
    Column CoolingDown() => freeCoinTimer = new Column
    {
        Width = 240, Align = Align.Center, Spacing = 6,
        With =
        {
            (freeCoinTimerText = new Label("", Fonts.Name) { Color = Palette.IdleText }),
            (freeCoinProgress = new ProgressBar { Height = 12 }),
        },
    };
}
