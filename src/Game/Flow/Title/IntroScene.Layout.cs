/*
 * Builds the title page: picture and logo at the top, offers on the left, links on the right,
 * modes and menu at the bottom. Layout calls a method for each region, and these put the controls
 * that have to change later into fields, which stay null until Layout has run. Clicks lead to the
 * handler's own OnClick methods, apart from the sale button, which calls CheckBadge.
 */
using Cellora.Quests;
using Cellora.Shop;

namespace Cellora.Flow;

partial class IntroSceneHandler
{
    /// <summary>
    /// With the gap of 8 and the 216 of Continue this makes 592, exactly the width of the two modes
    /// below: 288 + 16 + 288. Change one of these numbers and the rows no longer end at the same
    /// edges.
    /// </summary>
    const float PlayWidth = 368;
    const float LonePlayWidth = 432;
    const float MenuWidth = 104;
    const float OfferWidth = 92;
    /// <summary>
    /// The column's spacing is what this leaves after OfferWidth / HexOutline.Regular, so wider
    /// offers take their room from the gap between them.
    /// </summary>
    const float OfferPitch = 136;
    const float LinkWidth = 68;

    PageFrame frame = null!;
    HexButton bigThanks = null!;
    CoinUIControl coinUi = null!;
    Element logoRoot = null!;
    Image picture = null!;
    HexButton txtDataSet = null!;

    Column offers = null!;
    MenuButton saleItemButton = null!;
    MenuButton seasonBadgeButton = null!;
    MenuButton summerPackObj = null!;
    Column links = null!;

    /// <summary>
    /// Holds modes and menu together, so moving or hiding it affects both; belowButtons is the menu
    /// alone.
    /// </summary>
    Element bottomRoot = null!;
    HexButton btnPlay = null!;
    HexButton btnQuick = null!;
    HexButton btnDaily = null!;
    HexButton btnRotate = null!;
    Badge dailyNotiBadge = null!;
    Badge rotateNotiBadge = null!;
    Badge rotateNewBadge = null!;
    Element belowButtons = null!;
    Badge datasyncNotiBadge = null!;
    MenuButton teamsBottomBtn = null!;
    MenuButton leaderboardBottomBtn = null!;

    protected override SceneObject Layout() => frame = new PageFrame
    {
        Backdrop = { HasMotifs = false, With = { new TitleDrift() } }, // no cell is free here for a motif that stays
        Corner = { (coinUi = new CoinUIControl()) },
        Stage =
        {
            (picture = new Image("title_board") { Anchor = Anchor.Top, X = 9, KeepAspect = true }),
            Logo(),
            TopLeft(),
            Offers(),
            Links(),
            (bottomRoot = new Element("bottom") { Anchor = Anchor.Bottom, With = { Modes(), Menu() } }),
            new SpeechBubbleCtrl().Layout(),
            (txtDataSet = new SmallButton(ButtonLook.Bare, "Data Set")
            {
                Anchor = Anchor.Top, Y = -24, Clicked = OnClickDataSelector,
            }),
        },
    };

    /// <summary>
    /// The wordmark is made first because it is needed twice: as a child that is shown, and as the
    /// titleWord of the animation. A second instance there would leave the visible one unanimated.
    /// </summary>
    Element Logo()
    {
        var wordmark = new Wordmark();
        return logoRoot = new("logo")
        {
            Anchor = Anchor.Top, With = { wordmark, new CelloraLogoAnimation { titleWord = wordmark } },
        };
    }

    /// <summary>
    /// The pivot at half height centres the row on the bar line, whatever the height of its
    /// buttons.
    /// </summary>
    Row TopLeft() => new()
    {
        Anchor = Anchor.TopLeft, Pivot = new(0, 0.5f), Offset = new(PageFrame.Margin, -PageFrame.BarLine), Spacing = 24,
        With =
        {
            (bigThanks = new HexButton(ButtonLook.Petrol, "icon_sale", 84) { Clicked = OnClickSpecialSale }),
            new QuestButton(),
        },
    };

    /// <summary>
    /// The pivot keeps the upper left corner in place, so the column grows downwards. Its Y isn't
    /// set here. The season's button has neither a sound nor a click handler of its own, but
    /// contains a SeasonBadgeButton; the summer offer is the one whose click is awaited.
    /// </summary>
    Column Offers() => offers = new("offers")
    {
        Anchor = Anchor.TopLeft, Pivot = new(0, 1), X = PageFrame.Margin, Spacing = OfferPitch - OfferWidth / HexOutline.Regular,
        With =
        {
            (saleItemButton = new OfferButton(OfferWidth) { Clicked = CheckBadge }),
            (seasonBadgeButton = new OfferButton(OfferWidth) { Sound = null, With = { new SeasonBadgeButton() } }),
            (summerPackObj = new("Summer", "", OfferWidth)
            {
                ClickedAsync = OnClickSummerPackage, Face = { new Icon("summer_package", 62) },
            }),
        },
    };

    /// <summary>
    /// Hangs from its upper right corner, as the offers do from their left. Whether More is shown
    /// is decided once, while the column is built: it needs a MoreGamesAddress that isn't empty.
    /// Versus starts inactive.
    /// </summary>
    Column Links() => links = new("links")
    {
        Anchor = Anchor.TopRight, Pivot = new(1, 1), X = -28,
        With =
        {
            new MenuButton("Support", "icon_mail", LinkWidth) { Clicked = OnClickMail },
            new MenuButton("Rate", "icon_star", LinkWidth) { Clicked = OnClickReview },
            new MenuButton("More", "icon_games", LinkWidth)
            {
                IsSerious = true, Clicked = OnClickMoreGame, Active = MoreGamesAddress != "",
            },
            new MenuButton("Versus", "icon_globe", LinkWidth) { Clicked = OnClickMultiPlay, Active = false },
        },
    };

    /// <summary>
    /// Stands on its lower edge at ModesBottom, so a change in height moves the top and not the
    /// edge towards the menu.
    /// </summary>
    Column Modes() => new("modes")
    {
        Pivot = new(0.5f, 0), Y = TitleLayout.ModesBottom, Spacing = 24, Align = Align.Top,
        With =
        {
            new Row
            {
                // Play is given a height but no width here, unlike Continue; the row centres
                // whatever the two come to.
                Spacing = 8, Align = Align.Center,
                With =
                {
                    (btnPlay = new(ButtonLook.Amber, "Play") { Height = 120, Font = Fonts.Headline, Clicked = OnClickPlay }),
                    (btnQuick = new(ButtonLook.Petrol, "")
                    {
                        Name = "continue", Size = new(216, 120), Clicked = OnClickQuick,
                        Face =
                        {
                            new Icon("icon_play", 42, Palette.Cream) { Y = 19 },
                            new Label("Continue", Fonts.Name) { Y = -22, Color = Palette.Cream },
                        },
                    }),
                },
            },
            new Row
            {
                Spacing = 16,
                With =
                {
                    (btnDaily = Mode("Daily", "icon_calendar", OnClickDaily, dailyNotiBadge = new())),
                    (btnRotate = Mode("Rotate", "icon_rotate", OnClickRotatePlay,
                        rotateNotiBadge = new(), rotateNewBadge = new("New"))),
                },
            },
        },
    };

    /// <summary>
    /// Callers create the badges within the argument list, so that the field and the button share
    /// the same object. A mode can have any number of them, or none.
    /// </summary>
    static HexButton Mode(string text, string icon, Action clicked, params Badge[] badges)
    {
        var button = new HexButton(ButtonLook.Petrol, text, icon) { Width = 288, Font = Fonts.Name, Clicked = clicked };
        foreach (var badge in badges)
        {
            // The place is the same for each badge, so rotateNotiBadge and rotateNewBadge would
            // cover one another if both were shown.
            badge.Offset = new(-16, -4);
            button.Add(badge);
        }
        return button;
    }

    /// <summary>
    /// A plain element rather than a Row: it sets one line for the four buttons, but gives them
    /// neither spacing nor an X. Team and Ranking are kept in fields, Settings and Shop are not.
    /// </summary>
    Element Menu() => belowButtons = new("menu")
    {
        Y = TitleLayout.MenuLine,
        With =
        {
            new MenuButton("Settings", "icon_settings", MenuWidth)
            {
                // The badge sits on Settings because that is where the notice about the moved
                // cloud save sends the player to connect again.
                Clicked = OnClickSetting, With = { (datasyncNotiBadge = new()) },
            },
            new MenuButton("Shop", "icon_shop", MenuWidth) { Clicked = OnClickStore },
            (teamsBottomBtn = new("Team", "icon_team", MenuWidth) { Clicked = OnClickBand }),
            (leaderboardBottomBtn = new("Ranking", "icon_trophy", MenuWidth) { Clicked = OnClickLeaderboard }),
        },
    };
}
