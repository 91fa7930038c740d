/*
 * Builds the puzzle's scene: a canvas with titles, tray and tools, and beside it the board with
 * the objects that mark its places. Sizes and most positions are left open, because Arrange sets
 * them for each window size and level. The fields filled here are used by OnStarted, Load and
 * Arrange, so Build must be done before the scene starts.
 */
namespace Cellora.Flow;

partial class StartScene
{
    /// <summary>Behind everything that is played with.</summary>
    const float TableDepth = 50;

    Camera camera = null!;
    Label title = null!;
    Label caption = null!;
    Panel tray = null!;
    Grid tools = null!;
    HexButton remove = null!;
    SceneObject upper = null!;
    SceneObject lower = null!;
    PuzzleCtrl board = null!;

    public static SceneObject Layout() => new StartScene().Build();

    /// <summary>
    /// The order of the initializers counts: the camera is assigned before the canvas and the board
    /// take it, and upper and lower before the board does. The tools are made before the board
    /// exists, so Hint and Reset call it through lambdas that read the field only at the click.
    /// </summary>
    SceneObject Build()
    {
        var anchor = new SceneObject("initPoint");
        var hand = new SceneObject("clickObject");
        // Goes under the board's own object, while the other markers stay beside it: Arrange moves
        // that object, and the ground has to come along.
        var ground = new SceneObject("boardBg");
        return new()
        {
            this,
            (camera = new Camera { Tag = Camera.MainTag }),
            new Canvas("table")
            {
                Camera = camera,
                Z = TableDepth,
                With =
                {
                    new Backdrop(),
                    (title = new Label("", Fonts.Title) { Anchor = Anchor.Top, Y = -52, Color = Palette.Cream }),
                    (caption = new Label("", Fonts.Caption) { Anchor = Anchor.Top, Y = -88, Color = Palette.Mist }),
                    (tray = new Panel { Anchor = Anchor.Bottom, Pivot = new(0.5f, 0), Width = TrayWidth }),
                    (tools = new Grid
                    {
                        Anchor = Anchor.Bottom, Pivot = new(0.5f, 0), Spacing = new(20), FitsWidth = true, FitsHeight = true,
                        With =
                        {
                            Tool("Hint", "icon_hint", () => board.UseHint()),
                            Tool("Reset", "icon_reset", () => board.UseReply()),
                            (remove = Tool("Remove", "icon_remove", Remove)),
                        },
                    }),
                },
            },
            anchor,
            hand,
            (upper = new SceneObject("topPosition")),
            (lower = new SceneObject("bottomPosition")),
            new SceneObject("board")
            {
                (board = new PuzzleCtrl
                {
                    viewCamera = camera, boardBg = ground, clickObject = hand,
                    initPoint = anchor, topPosition = upper, bottomPosition = lower,
                }),
                ground,
            },
        };
    }

    static HexButton Tool(string text, string icon, Action clicked) =>
        new(ButtonLook.Petrol, text, icon) { Font = Fonts.Name, Clicked = clicked };

    /// <summary>
    /// Takes the button away once no fake block is left. SizeTools must come after that, as it
    /// reads remove.Active: on a narrow screen three tools are (592 - 40) / 3 = 184 wide, two are
    /// (592 - 20) / 2 = 286.
    /// </summary>
    void Remove()
    {
        board.UseRemover();
        remove.Active = board.IsFakeBlockLeft();
        SizeTools();
    }
}
