namespace Cellora;

/// <summary>An empty cell of the board. In the level editor a label tells which block covers it.</summary>
[Guarded]
sealed class BoardWidgetHandler : Component
{
    /// <summary>The label's mark of a blocked cell.</summary>
    public const int Blocked = 14;

    /// <summary>Tells blocks apart in the editor.</summary>
    public static readonly IReadOnlyList<Color> Colors =
    [
        new(0, 1, 0), new(1, 0, 0), new(0, 0, 1), new(1, 0, 1), new(1, 1, 0), new(0, 1, 1), new(1, 1, 1), new(1, 0, 0.5f),
        new(0, 0.5f, 1), new(0.5f, 1, 0), new(0.5f, 0.5f, 0), new(0.5f, 0, 0), new(0, 0, 0.5f), new(0.5f, 0, 0.5f),
        new(1, 0.25f, 0), new(0, 0.25f, 1), new(0.25f, 0.25f, 1),
    ];

    public SceneObject hinderObj = null!;
    public Sprite sprite = null!;
    public Label txt = null!;

    /// <summary>The block that the label names.</summary>
    public int idx;

    /// <summary>The decoy over it; -1 for none.</summary>
    public int fakeIdx = -1;

    int prevIdx = -1;

    /// <summary>The decoy that the level editor is painting; -1 for none.</summary>
    public static int FakeCursor { get; set; } = -1;

    static BoardWidgetHandler() => App.Resetting += () => FakeCursor = -1;

    /// <summary>The template "widgets/BoardWidget".</summary>
    public static SceneObject Layout()
    {
        var cell = new BoardWidgetHandler();
        return new SceneObject
        {
            cell,
            (cell.sprite = new Sprite { Image = SpriteCacheHelper.Get(TileArt.BoardCell) }),
            (cell.hinderObj = new Sprite { Image = SpriteCacheHelper.Get(TileArt.BlockedCell), Z = -0.1f, Active = false }),
            (cell.txt = new Label("", Fonts.Badge) { Z = -0.2f, Scale = 1 / Screen.UnitsPerWorld }),
        };
    }

    protected override void OnCreated()
    {
        hinderObj.Active = false;
        SetIndex(-1);
    }

    /// <summary>Shows a block's number; -1 clears the label.</summary>
    public void SetIndex(int idx)
    {
        if (idx < 0)
        {
            fakeIdx = -1;
            txt.Text = "";
            return;
        }

        (prevIdx, this.idx) = (this.idx, idx);
        txt.Color = Colors[idx];
        hinderObj.Active = idx == Blocked;
        if (idx == Blocked)
            txt.Text = "*";
        else if (FakeCursor >= 0 || fakeIdx >= 0)
            ShowDecoy();
        else
            txt.Text = $"{idx}";
    }

    /// <summary>A decoy lies over the block that the cell belongs to: 3(1).</summary>
    void ShowDecoy()
    {
        if (FakeCursor >= 0)
            fakeIdx = FakeCursor;
        txt.Color = Colors[prevIdx];
        idx = prevIdx;
        txt.Text = $"{idx}({fakeIdx})";
    }
}
