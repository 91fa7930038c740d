using System.Numerics;

namespace Cellora.Tools;

/// <summary>Lets the mouse paint a board, its blocks and its decoys on the editor's grid.</summary>
[Guarded]
sealed partial class EditDrawCtrl : Component
{
    public const int Columns = 9, Rows = 6;

    public Camera viewCamera = null!;

    /// <summary>Holds the painted cells.</summary>
    public readonly SceneObject boardBg = new("boardBg");

    /// <summary>Holds the bare grid.</summary>
    public readonly SceneObject defaultBoardBg = new("defaultBoardBg") { Z = 1 };

    /// <summary>The painted cells, the oldest first.</summary>
    public readonly List<EditInfo> editInfo = [];

    /// <summary>The button went down while nothing lay above the editor. The click that closes an alert paints nothing.</summary>
    bool isStroke;

    /// <summary>The marks that a package last got, or that came from a level.</summary>
    HashSet<(Point, int?, int?)> saved = [];

    public event Action<string>? onUpdateTileCount;

    /// <summary>No package has what is on the grid.</summary>
    public bool IsUnsaved => editInfo.Count > 0 && !saved.SetEquals(Marks);

    /// <summary>What is painted: each cell with its block and its decoy, or neither where a place is kept out of the shape.</summary>
    public HashSet<(Point Place, int? Block, int? Decoy)> Marks =>
        [.. editInfo.Select(static cell => (cell.point, cell.boardWidget?.idx, cell.boardWidget?.fakeIdx))];

    /// <summary>The usual grid, or more where the board of a stored level needs it.</summary>
    public Point GridSize => new(
        editInfo.Select(static cell => cell.point.X + 1).Append(Columns).Max(),
        editInfo.Select(static cell => cell.point.Y + 1).Append(Rows).Max());

    static Coordinate Grid => BlockCoordinate.coordinate;

    [NonTryCatchable]
    protected override void OnFrame()
    {
        if (Input.AnyWentDown)
            isStroke = !Alerts.IsOpen && !ScreenLock.IsLock
                && !(Input.WentDown(MouseButton.Left) && PointerEvents.IsSlip(Input.Pointer));
        if (!isStroke || Alerts.IsOpen)
            return;
        if (Input.WentUp(Key.R) && TextField.Current is null)
            editInfo.ForEach(static cell => cell.boardWidget?.SetIndex(-1));
        if (IsDown(MouseButton.Left))
            OnMouseLeftDrag(Input.Pointer);
        else if (IsDown(MouseButton.Right))
            OnMouseRightDrag(Input.Pointer);
        else if (IsDown(MouseButton.Middle))
            OnMouseWheelDrag(Input.Pointer);

        static bool IsDown(MouseButton button) => Input.IsHeld(button) || Input.WentUp(button);
    }

    /// <summary>Lays the bare grid, and the painted cells on it, after the grid has got its size.</summary>
    public void DefaultBoardMake()
    {
        foreach (var cell in defaultBoardBg.Children.ToArray())
            cell.DestroyNow();
        for (var x = 0; x < Grid.width; x++)
            for (var y = 0; y < Grid.height; y++)
                Lay(new SceneObject("board") { new CellFace(null) }, defaultBoardBg, new(x, y));
        editInfo.ForEach(cell => Lay(cell.View, boardBg, cell.point));
    }

    /// <summary>Paints a cell with the chosen numbers.</summary>
    public void OnMouseLeftDrag(Vector2 mousePosition) => Paint(PointAt(mousePosition), EditSceneHandler.selectCursor);

    public void OnMouseRightDrag(Vector2 mousePosition) => Erase(PointAt(mousePosition));

    /// <summary>With a chosen number it blocks a cell of the level; without one it only keeps a place out of the shape.</summary>
    public void OnMouseWheelDrag(Vector2 mousePosition)
    {
        var point = PointAt(mousePosition);
        if (EditSceneHandler.selectCursor >= 0)
            Paint(point, BoardWidgetHandler.Blocked);
        else if (Grid.Contains(point) && CellAt(point) is not { isHinder: true })
        {
            Erase(point);
            var view = Widget.Create<HinderWidgetHandler>()!;
            new CellFace(null) { IsHinder = true }.Cover(view.Owner);
            Add(new(point, null, view), "hinder");
            UpdateCurrentTileCount();
        }
    }

    /// <summary>A cell of block 0 without a label.</summary>
    public BoardWidgetHandler AddBoardCell(Point point)
    {
        var view = Widget.Create<BoardWidgetHandler>()!;
        new CellFace(view).Cover(view.Owner);
        Add(new(point, view, null), "board");
        return view;
    }

    public void DeleteIndex(int index)
    {
        editInfo[index].View.Destroy();
        editInfo.RemoveAt(index);
        UpdateCurrentTileCount();
    }

    /// <param name="marks">What a package got, if more may have been painted since.</param>
    public void MarkSaved(HashSet<(Point, int?, int?)>? marks = null) => saved = marks ?? Marks;

    public void ReSet()
    {
        editInfo.ForEach(static cell => cell.View.Destroy());
        editInfo.Clear();
        UpdateCurrentTileCount();
    }

    public void UpdateCurrentTileCount() => onUpdateTileCount?.Invoke($"Tile : {editInfo.Count(static cell => !cell.isHinder)}");

    /// <summary>The middle of a cell on the screen.</summary>
    public Vector2 ScreenPlaceOf(Point point) => viewCamera.WorldToScreen((Owner.Position + Grid.PuzzleToWorld(point)).AsVector2());

    void Paint(Point point, int number)
    {
        if (!Grid.Contains(point))
            return;
        if (CellAt(point)?.boardWidget is not { } view)
        {
            Erase(point);
            view = AddBoardCell(point);
            UpdateCurrentTileCount();
        }
        view.SetIndex(number); // at once: a quick stroke touches a cell in one frame only
    }

    void Erase(Point point)
    {
        if (CellAt(point) is { } cell)
            DeleteIndex(editInfo.IndexOf(cell));
    }

    void Add(EditInfo cell, string name)
    {
        cell.View.Name = name;
        Lay(cell.View, boardBg, cell.point);
        editInfo.Add(cell);
    }

    EditInfo? CellAt(Point point) => editInfo.Find(cell => cell.point == point);

    Point PointAt(Vector2 mousePosition) =>
        Grid.WorldToPuzzle(new Vector3(viewCamera.ScreenToWorld(mousePosition), 0) - Owner.Position);

    static void Lay(SceneObject view, SceneObject ground, Point point)
    {
        view.AttachTo(ground);
        (view.Position, view.Scale) = (Grid.PuzzleToWorld(point), Grid.sizeX);
    }

    /// <summary>A painted cell has one of the two views. Its block and its decoy stand in that view.</summary>
    public sealed record EditInfo(Point point, BoardWidgetHandler? boardWidget, HinderWidgetHandler? hinderWidget)
    {
        public bool isHinder => boardWidget is null;

        public SceneObject View => boardWidget?.Owner ?? hinderWidget!.Owner;
    }
}
