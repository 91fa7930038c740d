/*
 * Builds the settings popup from three blocks: the switches, the cloud save field and a grid of
 * buttons. Controls that the rest of SettingPopupHandler needs later are assigned to fields while
 * the tree is built, so these are null until Layout has run. The controls are only wired here;
 * what a click does is in the handlers they name, two of which belong to Help and SyncCodeSignIn.
 */
using Cellora.Account;
using Cellora.Services;

namespace Cellora.Settings;

partial class SettingPopupHandler
{
    PopupFrame frame = null!;
    SwitchRow bgm = null!;
    SwitchRow sfx = null!;
    SwitchRow notice = null!;
    SwitchRow battery = null!;
    SwitchRow bgAnimation = null!;
    SwitchRow themeBtn = null!;
    /// <summary>
    /// Starts empty, as does idText; the text has to be set after Layout has run.
    /// </summary>
    Label connection = null!;
    /// <summary>
    /// This and the disconnect button are both 184 wide, so the labels beside them keep their room
    /// whichever of the two is shown.
    /// </summary>
    SmallButton facebookLoginBtn = null!;
    /// <summary>
    /// A child of the connect button, so it is seen only together with that button.
    /// </summary>
    Badge facebookNoticeIcon = null!;
    SmallButton facebookLogoutBtn = null!;
    /// <summary>
    /// The whole line is one button: a click on the text or on either icon calls OnClickTaloranId.
    /// </summary>
    SoundButton idLine = null!;
    /// <summary>
    /// It takes the room between the two icons and shortens a long text, which would otherwise push
    /// the copy icon aside.
    /// </summary>
    Label idText = null!;
    /// <summary>
    /// This and the next two have fields so that they can be hidden; the other three buttons of the
    /// grid have none. With six shown there are three rows, 2 * 260 + 8 = 528 wide and 3 * 60 + 2 *
    /// 12 = 204 high. With one hidden, the fifth stands alone in the last row.
    /// </summary>
    SmallButton consentButton = null!;
    SmallButton logButton = null!;
    SmallButton codeButton = null!;

    /// <summary>While a form lies above it, the popup takes neither clicks nor the back key.</summary>
    Element consentCurtain = null!;

    /// <summary>
    /// The curtain belongs to the frame and not to the body, so it takes no place in the column and
    /// covers the card as well. It fills the frame and catches the pointer, so the controls can be
    /// clicked only while it is inactive.
    /// </summary>
    protected override SceneObject Layout() => frame = new PopupFrame("Settings")
    {
        Closed = Close,
        Card = { Padding = new(32, 24, 32, 24) },
        Body = { Spacing = 12, With = { Switches(), AccountField(), Buttons() } },
        With = { (consentCurtain = new Element("curtain") { Anchor = Anchor.Fill, CatchesPointer = true }) },
    };

    /// <summary>
    /// Each row hands its change to its own handler. The season motif sits inside the theme row,
    /// 152 in from the right edge, a distance that has to follow when the right side of a SwitchRow
    /// changes.
    /// </summary>
    Column Switches() => new()
    {
        Spacing = 8,
        With =
        {
            new Row
            {
                // Music and sound share one row and divide its width between them.
                Spacing = 8, ChildWidth = ChildSize.Fill,
                With =
                {
                    (bgm = new SwitchRow("Music", "icon_music", "icon_music_off") { Switched = OnClickSettingBgm }),
                    (sfx = new SwitchRow("Sound", "icon_sound", "icon_sound_off") { Switched = OnClickSettingSfx }),
                },
            },
            (notice = new SwitchRow("Notifications", "icon_bell") { Switched = OnClickNotice }),
            (battery = new SwitchRow("Battery saver", "icon_battery") { Switched = OnClickConserveBattery }),
            (bgAnimation = new SwitchRow("Background animation", "icon_motion") { Switched = OnClickBgAnimation }),
            (themeBtn = new SwitchRow("Season theme", "icon_season")
            {
                Switched = OnClickThemeToggle,
                With = { new SeasonMotif(48) { IgnoresToggle = true, Anchor = Anchor.Right, X = -152 } },
            }),
        },
    };

    /// <summary>
    /// The account row and the ID line meet without a gap, since Spacing is 0. The plate of height
    /// 2 at the top of the ID line draws the border between them, so it goes when that line is
    /// hidden.
    /// </summary>
    Panel AccountField() => new()
    {
        Surface = Surface.Field, Padding = new(16, 0, 12, 0), Spacing = 0,
        With =
        {
            new Row
            {
                // The column with the two labels grows, which keeps the button at the right end of
                // the row.
                Height = 96, Spacing = 12,
                With =
                {
                    new Icon("icon_cloud", 36, Palette.Slate),
                    new Column
                    {
                        Grows = true,
                        With =
                        {
                            new Label("Cloud save", Fonts.Strong) { Color = Palette.Slate },
                            (connection = new Label("", Fonts.Caption) { Color = Palette.Umber }),
                        },
                    },
                    (facebookLoginBtn = new SmallButton(ButtonLook.Amber, "Connect")
                    {
                        Width = 184, Clicked = OnClickConnect, With = { (facebookNoticeIcon = new Badge()) },
                    }),
                    (facebookLogoutBtn = new SmallButton(ButtonLook.Quiet, "Disconnect")
                    {
                        Width = 184, Clicked = OnClickDisconnect,
                    }),
                },
            },
            (idLine = new SoundButton("id")
            {
                Size = new(500, 60), Clicked = OnClickTaloranId,
                With =
                {
                    new Plate(Palette.Sand) { Anchor = Anchor.FillTop, Height = 2 },
                    new Row
                    {
                        Anchor = Anchor.Fill, Spacing = 14, Padding = new(2, 0, 8, 0),
                        With =
                        {
                            new Icon("icon_player", 32, Palette.Umber),
                            (idText = new Label("", Fonts.Caption)
                            {
                                Grows = true, Align = Align.Left, Fit = Fit.Shorten, Color = Palette.Umber,
                            }),
                            new Icon("icon_copy", 32, Palette.Slate),
                        },
                    },
                },
            }),
        },
    };

    /// <summary>Those that are hidden leave no gap, and one that is left over stands in the middle.</summary>
    CenterGridLayoutGroup Buttons() => new()
    {
        Columns = 2, CellSize = new(260, 60), Spacing = new(8, 12), Align = Align.Top,
        With =
        {
            new SmallButton(ButtonLook.Petrol, "Tutorial", "icon_hint") { Clicked = OnClickTutorial },
            new SmallButton(ButtonLook.Petrol, "Support", "icon_support") { Clicked = Help.ShowHelpWithDeviceFacts },
            (consentButton = new(ButtonLook.Quiet, "Privacy options", "icon_shield") { ClickedAsync = OnClickPrivacyPolicy }),
            (logButton = new(ButtonLook.Quiet, "Upload log", "icon_upload") { Sound = null, Clicked = OnClickLogUpload }),
            (codeButton = new(ButtonLook.Quiet, "Show sync code", "icon_cloud") { ClickedAsync = SyncCodeSignIn.ShowCode }),
            new SmallButton(ButtonLook.QuietLoss, "Delete account", "icon_bin")
            {
                Sound = null, ClickedAsync = OnClickDeleteAccount,
            },
        },
    };
}
