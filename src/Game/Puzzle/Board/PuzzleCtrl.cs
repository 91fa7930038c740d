using System.Numerics;

namespace Cellora;

/// <summary>
/// The board: shows a level, lets the player lay its blocks and tells its screen what happened. The screen hands it the objects
/// that it works with.
/// </summary>
[Guarded]
sealed partial class PuzzleCtrl : Component
{
    // Nearer is smaller. What only shows a place lies below the blocks.
    const float SlotDepth = -1;
    const float HintDepth = -1.8f;
    const float LandingDepth = -1.9f;
    const float BlockDepth = -2;
    const float HandDepth = -9;
    const float FingerDepth = -50;

    /// <summary>May refuse a touch at this place of the screen. The pointer may be elsewhere already.</summary>
    public Func<Vector2, bool>? inputCancel;

    /// <summary>Moves so far, and whether the block lies exactly on its place in the solution.</summary>
    public event Action<int, bool>? onMouseCount;

    /// <summary>Seconds of play and moves.</summary>
    public event Action<float, int>? onPuzzleClear;

    public Action? onChangeBoard;

    /// <summary>The opacity that the interface around the board should take, and in how many seconds.</summary>
    public Action<float, float>? fadeUI;

    public Camera? viewCamera;

    /// <summary>Holds the cells of the board; stands where the controller stands.</summary>
    public SceneObject boardBg = null!;

    /// <summary>Follows the pointer and carries the block that is held.</summary>
    public SceneObject clickObject = null!;

    /// <summary>The middle of the tray. It doesn't move with the controller.</summary>
    public SceneObject initPoint = null!;

    // They stand in the middle of the tray's edges.
    public SceneObject topPosition = null!;
    public SceneObject bottomPosition = null!;

    /// <summary>The hand that shows a new player what to do.</summary>
    public SceneObject? finger;

    /// <summary>No touch counts while this is active.</summary>
    public SceneObject? curtain;

    /// <summary>After a clear the finished picture stays on the board, while copies of its tiles fall.</summary>
    public bool keepsPicture;

    public bool isTutorial;
    public readonly List<BoardWidgetHandler> boardWidgets = [];
    public readonly List<HinderWidgetHandler> hinderWidgets = [];

    // One view for each piece of the level in each of these lists, decoys last; outlines only for real pieces.
    public readonly List<BoxRootWidgetHandler> boxRootWidgets = [];
    public readonly List<BoxRootWidgetHandler> boxHintRootWidgets = [];
    public readonly List<BoxRootWidgetHandler> boxShadowRootWidgets = [];
    public readonly List<BoxRootWidgetHandler> boxInitRootWidgets = [];

    /// <summary>Positions of the decoys that are left.</summary>
    public readonly List<int> fakeRootWidgets = [];

    /// <summary>The cells of the board, in the order of <see cref="boardWidgets"/>.</summary>
    readonly List<BoardInfo> boardInfos = [];

    /// <summary>The level's pieces and the cells of the tray that they have claimed.</summary>
    TrayLayout tray = new(BlockCoordinate.initCoordinate);

    /// <summary>The block that is held; its shadow and its slot keep pointing to the last one.</summary>
    BoxRootWidgetHandler? currentRoot;
    BoxRootWidgetHandler? currentShadowRoot;
    BoxRootWidgetHandler? currentInitRoot;

    /// <summary>The touch will turn the block if it is a tap.</summary>
    bool isRotate;

    /// <summary>The pointer has moved too far for a click.</summary>
    bool isDrag;

    /// <summary>Blocks start turned, and a tap turns them.</summary>
    bool isRotateMode;
    Data.Level? currentlevel;
    int moveCount;
    float playTime;

    /// <summary>The board is solved, or shown so, and takes no touches.</summary>
    bool isBlockedGame;
    Vector2 downPos;

    /// <summary>Where the block would land, if anywhere.</summary>
    Point? lastFixedShadowPoint;

    public IReadOnlyList<BoardInfo> BoardInfos => boardInfos;

    /// <summary>All pieces, decoys included.</summary>
    public int GetMinMoves => boxRootWidgets.Count;

    public int MoveCount => moveCount;

    /// <summary>How much smaller blocks are in the tray.</summary>
    static float TrayScale => BlockCoordinate.initCoordinate.sizeX / BlockCoordinate.coordinate.sizeX;

    protected override void OnEnabled()
    {
        InputManagerWithStylusPen.Ensure();
        InputManagerWithStylusPen.onMouseDown += OnPress;
        InputManagerWithStylusPen.onMouseDrag += OnMouseDrag;
        InputManagerWithStylusPen.onMouseUp += OnMouseUp;
        InputManagerWithStylusPen.onMouseCancel += CancelDrag;
    }

    protected override void OnDisabled()
    {
        InputManagerWithStylusPen.onMouseDown -= OnPress;
        InputManagerWithStylusPen.onMouseDrag -= OnMouseDrag;
        InputManagerWithStylusPen.onMouseUp -= OnMouseUp;
        InputManagerWithStylusPen.onMouseCancel -= CancelDrag;
    }

    [NonTryCatchable]
    protected override void OnFrame() => playTime += Clock.Delta;

    /// <summary>After the touches: a quick hand clicks and is gone within one frame.</summary>
    [NonTryCatchable]
    protected override void OnLate()
    {
        if (!IsWhereItTurned(Input.Pointer, TapRange))
            turnedAt = null;
    }

    /// <summary>Empties the board. Its cells stay known.</summary>
    public void RemoveBoard()
    {
        EndMotion();
        LetGo();
        StopTutorial();
        fakeRootWidgets.Clear();
        Trim(boxRootWidgets, 0);
        Trim(boxHintRootWidgets, 0);
        Trim(boxShadowRootWidgets, 0);
        Trim(boxInitRootWidgets, 0);
        Trim(hinderWidgets, 0);
        Trim(boardWidgets, 0);
        BoardFrame.Hide(boardBg);
    }

    /// <summary>The view at a position: the one of the level before, or a new one.</summary>
    internal static T ViewAt<T>(List<T> views, int position) where T : Component
    {
        if (position == views.Count)
            views.Add(Widget.Create<T>()!);
        return views[position];
    }

    /// <summary>Destroys the views that a smaller level doesn't need.</summary>
    static void Trim<T>(List<T> views, int count) where T : Component
    {
        for (var i = count; i < views.Count; i++)
            views[i].Owner.Destroy();
        views.RemoveRange(count, views.Count - count);
    }
}
