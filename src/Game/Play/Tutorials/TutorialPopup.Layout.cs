/*
 * Builds the tutorial popup from two layers, a canvas with the page and a stage with the board and
 * its blocks in world units, and keeps both in line. The page holds the welcome column, the
 * instruction, the tray and the curtain; SetView in the other half of the class switches them. Fit
 * computes places in canvas units from the screen's bottom edge and converts them for the world,
 * so it has to run after a level is loaded and whenever the screen or banner changes.
 */
namespace Cellora.Play;

// It looks like the play page, so that the first real level is familiar.
partial class TutorialPopupHandler
{
    /// <summary>Canvas units for one of the world: the few waiting blocks are as large as the lowest tray allows.</summary>
    const float Zoom = 62.5f;
    /// <summary>
    /// In units of the world. Teach writes both to the shared grid; at this Zoom a cell is about 85
    /// by 74 canvas units.
    /// </summary>
    const float CellWidth = 1.367f;
    const float CellHeight = 1.184f;
    const float DescHeight = 112;
    const float DescTop = PageFrame.BarHeight + 40;

    PageFrame frame = null!;
    HexButton skip = null!;
    Column page0 = null!;
    Element page1Ui = null!;
    Label desc = null!;
    Panel tray = null!;
    /// <summary>
    /// While active it catches the pointer over the whole page, and OnClickSkip takes it as the
    /// sign that a level has just been solved.
    /// </summary>
    Element curtain = null!;
    SceneObject page1 = null!;
    SceneObject bottom = null!;
    PuzzleCtrl puzzleCtrl = null!;

    protected override SceneObject Layout()
    {
        var stage = new PopupStage { Camera = { new TutorialCamFit { Zoom = Zoom } } };
        // Table has to run before BoardWithTray, which passes the curtain on to puzzleCtrl; until
        // then that field is null.
        var table = new Canvas("Canvas") { Table() };
        stage.Add(page1 = BoardWithTray(stage.Camera));
        return new() { table, stage };
    }

    PageFrame Table() => frame = new("How to play")
    {
        CatchesPointer = true,
        HasBanner = false,
        Backdrop = { HasMotifs = false },
        Corner = { (skip = new SmallButton(ButtonLook.Petrol, "Skip") { Sound = null, Clicked = OnClickSkip }) },
        Stage = { Welcome() },
        With =
        {
            (page1Ui = new Element("lesson")
            {
                Anchor = Anchor.Fill,
                With =
                {
                    new Plate(Surface.Strip.Face, Surface.Strip.Radius)
                    {
                        Anchor = Anchor.Top, Pivot = new(0.5f, 1), Y = -DescTop, Size = new(TableLayout.TrayWidth, DescHeight),
                        With = { (desc = new Label("", Fonts.Name) { Color = Palette.Cream }) },
                    },
                    (tray = new Panel { Anchor = Anchor.Bottom, Pivot = new(0.5f, 0), Width = TableLayout.TrayWidth }),
                },
            }),
            (curtain = new Element("curtain") { Anchor = Anchor.Fill, CatchesPointer = true }),
        },
    };

    /// <summary>
    /// Its Play button calls OnClearPopup, the same step forward that follows a solved level.
    /// </summary>
    Column Welcome() => page0 = new("welcome")
    {
        Y = 10, Spacing = 24, Align = Align.Top,
        With =
        {
            new Wordmark(),
            new Icon("title_board", 300),
            new Label("Fill the board with the blocks.\nTwo small levels show you how.", Fonts.Body) { Color = Palette.Cream },
            new Element { Height = 1 },
            new HexButton(ButtonLook.Amber, "Play") { Size = new(368, 104), Font = Fonts.Headline, Clicked = OnClearPopup },
        },
    };

    SceneObject BoardWithTray(Camera cam)
    {
        puzzleCtrl = new()
        {
            viewCamera = cam, boardBg = new("bg"), clickObject = new("clickObject"), initPoint = new("initPoint"),
            topPosition = new("topPosition"), bottomPosition = new("bottomPosition"), trayCenterScale = 0,
            finger = new Sprite { Name = "finger", Picture = "finger", Scale = Screen.UnitsPerWorld / Zoom, Active = false },
            curtain = curtain, keepsPicture = true,
        };
        // The three tray points are children of bottom, so Fit moves them together by setting
        // bottom.Y. The board moves through puzzleCtrl.Owner.
        return new("world")
        {
            (bottom = new("bottom") { puzzleCtrl.initPoint, puzzleCtrl.topPosition, puzzleCtrl.bottomPosition }),
            puzzleCtrl.clickObject,
            puzzleCtrl.finger,
            new SceneObject("board") { puzzleCtrl, puzzleCtrl.boardBg },
        };
    }

    /// <summary>The tray stands clear of the banner's place, the board midway between tray and instruction.</summary>
    void Fit()
    {
        // Banner and resize events also arrive while the welcome or the praise is showing, when
        // page1 is off.
        if (!page1.Active || puzzleCtrl.GetMinMoves == 0)
            return;
        var table = TableLayout.OfScreen();
        (tray.Y, tray.Height) = (table.ToolsBottom + table.Gap, table.TrayHeight);
        bottom.Y = InWorld(tray.Y + tray.Height / 2);
        // Relative to bottom, the middle of the tray: a tray 250 units high gives 2 here and -2
        // below.
        puzzleCtrl.topPosition.Y = tray.Height / 2 / Zoom;
        puzzleCtrl.bottomPosition.Y = -puzzleCtrl.topPosition.Y;
        // Midway between the tray's upper edge and the instruction's lower edge. With these at 400
        // and 1000 on a screen of 1280 units, the middle is 700 and the board's Y is (700 - 640) /
        // 62.5 = 0.96.
        puzzleCtrl.Owner.Y = InWorld((tray.Y + tray.Height + table.Units.Y - DescTop - DescHeight) / 2);
        puzzleCtrl.Refit();
        puzzleCtrl.ReanchorTrayBlocks();
        puzzleCtrl.StartTutorial(); // the hand's way has moved too

        // Takes a height above the bottom edge; zero in the world is the middle of the screen. On
        // 1250 units, 0 becomes -10 and 1250 becomes 10.
        float InWorld(float height) => (height - table.Units.Y / 2) / Zoom;
    }
}
