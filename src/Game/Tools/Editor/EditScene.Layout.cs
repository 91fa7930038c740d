/*
 * Builds the scene of the level editor: a canvas with the bar, the side panels and the middle, the
 * painter, and a table with the playable board and its tray. Layout calls the builders from the
 * top down, and these fill the fields through which the rest of the class reaches the parts.
 * Nearly everything that changes on screen is bound through form: isCustom swaps drawing and play,
 * showsBatch swaps the two panels on the right, and level feeds the header.
 */
using System.Numerics;
using static Cellora.Tools.EditorForm;

namespace Cellora.Tools;

partial class EditSceneHandler
{
    /// <summary>
    /// Shared by the side panels and the outer groups of the bar, so that a change moves both
    /// together.
    /// </summary>
    const float PanelWidth = 340;
    /// <summary>
    /// The desk adds 14 to this for the space above its panels, 82 + 14 = 96, which keeps them
    /// clear of the bar.
    /// </summary>
    const float BarHeight = 82;

    /// <summary>The least that the editor needs; more width goes to the middle.</summary>
    public static readonly Vector2 Units = new(1400, 900);

    /// <summary>Holds the root of the tray.</summary>
    public SceneObject bottom = null!;

    readonly EditorForm form;
    /// <summary>
    /// This field and those below that start as null are filled while Layout runs; code that runs
    /// earlier must not touch them.
    /// </summary>
    Camera cam = null!;
    Canvas canvas = null!;
    SceneObject table = null!;
    PuzzleCtrl puzzleCtrl = null!;
    Element stage = null!;
    Panel tray = null!;
    Label txtGeneratorInfo = null!;
    Label txtDrawInfo = null!;
    Label currentTileCount = null!;
    /// <summary>
    /// Shown as the progress while no batch runs; during a batch the text of packageGenerator takes
    /// its place.
    /// </summary>
    string prompt = "";

    protected override SceneObject Layout()
    {
        // The camera comes first because both the canvas and the puzzle control take it when they
        // are made. The table comes last, after the desk, so a delegate in the bar may refer to it
        // but must not read it while the desk is being built.
        cam = editDrawCtrl.viewCamera = new("cam") { Tag = Camera.MainTag };
        return new("editor")
        {
            (canvas = new Canvas("Canvas") { Camera = cam, Reference = Units, Z = 50, With = { Desk() } }),
            new SceneObject("painter") { editDrawCtrl, editDrawCtrl.defaultBoardBg, editDrawCtrl.boardBg },
            (table = BoardWithTray()),
        };
    }

    /// <summary>
    /// The tree from Layout refers to the camera without containing it, so the camera is added to
    /// the owner here, before the curtain that uses it.
    /// </summary>
    protected override void OnBuilt()
    {
        Owner.Add(cam);
        Owner.Add(new ScreenCurtain(cam));
    }

    /// <summary>
    /// Both right-hand panels sit in the same row under opposite conditions, so one of them is in
    /// view at a time and the middle keeps its width.
    /// </summary>
    Element Desk() => new()
    {
        Anchor = Anchor.Fill,
        With =
        {
            new Backdrop { HasMotifs = false },
            new Plate(Palette.Ink.Fade(0.55f))
            {
                Anchor = Anchor.FillTop, Pivot = new(0.5f, 1), Height = BarHeight, With = { Bar() },
            },
            new Row
            {
                Anchor = Anchor.Fill, Padding = new(16, 68, 16, BarHeight + 14), Spacing = 16, ChildHeight = ChildSize.Fill,
                With =
                {
                    PackagePanel(),
                    Middle(),
                    form.ShownWhile(() => !showsBatch, GeneratorPanel()),
                    form.ShownWhile(() => showsBatch, BatchPanel()),
                },
            },
            form.ShownWhile(() => isCustom, new Row
            {
                Anchor = Anchor.Bottom, Y = 28, Spacing = 48,
                With =
                {
                    Tip("Left button", "paint"), Tip("Right button", "erase"), Tip("Middle button", "blocked cell"),
                    Tip("R", "clear decoy marks"),
                },
            }),
        },
    };

    /// <summary>
    /// Either tab calls OnClickEdit without looking at which was chosen. The highlighted tab
    /// follows isCustom instead, so it shows the mode the editor is really in.
    /// </summary>
    Row Bar() => new()
    {
        Anchor = Anchor.Fill, Padding = new(20, 0, 36, 0), Spacing = Gap,
        With =
        {
            new Row
            {
                Width = PanelWidth + 4, Spacing = 14,
                With =
                {
                    new HexButton(ButtonLook.Petrol, "icon_back", 66) { Name = "back", Clicked = OnEscape },
                    new Label("Level editor", Fonts.Title) { Color = Palette.Cream },
                },
            },
            form.Follow(
                new Tabs(("Draw", "icon_pencil"), ("Board", "icon_play")) { Size = new(300, 64), Chosen = _ => OnClickEdit() },
                () => isCustom, static (tabs, isDrawing) => tabs.Selected = isDrawing ? 0 : 1),
            Spring(),
            BoardButton("Hint", Hint),
            BoardButton("Solution", Solution),
            BoardButton("Refresh", Refresh),
            new Column
            {
                Width = PanelWidth - 12, Padding = new(28, 0, 0, 0), Spacing = 2,
                With =
                {
                    Status("Progress", form.Reading(Value(),
                        () => packageGenerator.IsRunning ? packageGenerator.Progress : prompt)),
                    Status("Status", txtGeneratorInfo = Value()),
                },
            },
        },
    };

    /// <summary>
    /// The stage grows into the height that is left over by the header and by either the tray or
    /// the number keys, depending on isCustom. With no level the header texts are empty, and the
    /// patterns in the marks give false for null, so none of them shows.
    /// </summary>
    Panel Middle() => new()
    {
        Grows = true, Surface = Surface.Strip, Padding = new(24, 16, 24, 14), Spacing = 10, ChildWidth = ChildSize.Fill,
        With =
        {
            new Row
            {
                Height = 36, Spacing = 16,
                With =
                {
                    form.Reading(new("", Fonts.Name) { Color = Palette.Cream },
                        () => level is null ? "" : $"Level - {level.num + 1}"),
                    form.Reading(new("", Fonts.Caption) { Color = Palette.Mist },
                        () => level is null ? "" : $"block : {level.blockcount}"),
                    Mark("Rotate", () => level is { isRotate: true }),
                    Mark("Double", () => level is { isDouble: true }),
                    Mark("Decoys", () => level is { isFake: true }),
                    Spring(),
                    form.ShownWhile(() => isCustom, currentTileCount = Value()),
                },
            },
            (stage = new Element("stage") { Grows = true }),
            form.ShownWhile(() => !isCustom, tray = new Panel { Name = "tray", Height = 270 }),
            form.ShownWhile(() => isCustom, new Column
            {
                Spacing = 14, Padding = new(0, 0, 0, 6),
                With =
                {
                    Keys(NumberKey.None),
                    Keys(8),
                    Line(
                        txtDrawInfo = Value(), Spring(), form.Button("Board info", ClickBoardInfo),
                        form.Button("Reset", OnClickReset, ButtonLook.Coral)),
                },
            }),
        },
    };

    /// <summary>
    /// The control is made before the tree because the tree holds its parts: the three points go
    /// under the tray's root, the background under the board. Input is refused while an alert is
    /// open, so a click on the alert does not also move a block.
    /// </summary>
    SceneObject BoardWithTray()
    {
        puzzleCtrl = new()
        {
            viewCamera = cam, boardBg = new("boardBg"), clickObject = new("clickObject"), initPoint = new("InitPoint"),
            topPosition = new("topPosition"), bottomPosition = new("bottomPosition"), inputCancel = static _ => Alerts.IsOpen,
        };
        puzzleCtrl.onPuzzleClear += (_, moves) => SetGeneratorInfo($"-Solved in {moves} moves-");
        return new("table")
        {
            (bottom = new SceneObject("bottom") { puzzleCtrl.initPoint, puzzleCtrl.topPosition, puzzleCtrl.bottomPosition }),
            puzzleCtrl.clickObject,
            new SceneObject("board") { puzzleCtrl, puzzleCtrl.boardBg },
        };
    }

    /// <summary>
    /// Makes nine keys with consecutive numbers, so Keys(8) gives 8 to 16. The loop variable is new
    /// in each round, hence each handler passes its own key.
    /// </summary>
    Row Keys(int first)
    {
        var row = new Row { Spacing = 12, Align = Align.Center };
        foreach (var key in Enumerable.Range(first, 9).Select(static number => new NumberKey(number)))
        {
            key.Clicked = () => OnClickNumber(key);
            row.Add(key);
        }
        return row;
    }

    /// <summary>
    /// Usable while the table is active and nothing is running; the condition is a delegate because
    /// the table does not exist yet when the bar is built.
    /// </summary>
    HexButton BoardButton(string text, Action clicked) => form.Button(text, clicked, isEnabled: () => table.Active && !IsBusy);

    Pill Mark(string text, Func<bool> isSet) => form.ShownWhile(isSet, new Pill(text, Palette.DeepWater, Palette.Cream));

    static Label Value() => new("", Fonts.Badge) { Color = Palette.Cream, Fit = Fit.Shrink };

    static Row Status(string name, Label value) =>
        new() { Spacing = Gap, With = { new Label(name, Fonts.Caption) { Color = Palette.Mist }, Spring(), value } };

    static Row Tip(string button, string effect) => new()
    {
        Spacing = 10,
        With =
        {
            new Label(button, Fonts.Badge) { Color = Palette.Cream },
            new Label(effect, Fonts.Caption) { Color = Palette.Mist },
        },
    };
}
