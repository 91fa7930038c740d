namespace Cellora;

/// <summary>A small picture of a level's board that shows which of its cells are covered.</summary>
[Guarded]
sealed class MiniMapCtrl : Component
{
    /// <summary>Its place and scale are those of the picture.</summary>
    public SceneObject boardBg = null!;
    public readonly List<BoardWidgetHandler> boardWidgets = [];
    public readonly List<HinderWidgetHandler> hinderWidgets = [];
    public Data.Level? currentlevel;

    public void LoadLevel(Data.Level level)
    {
        Assertion.Check(level is not null, "PuzzleCtrl _level != null");
        RemoveBoard();
        currentlevel = level;
        GenerateBoard();
        GenerateHinder();
    }

    public void GenerateBoard() =>
        Lay(boardWidgets, "board", currentlevel!.level.Take(currentlevel.blockcount).SelectMany(static piece => piece));

    public void GenerateHinder() => Lay(hinderWidgets, "hinder", currentlevel!.hinder ?? []);

    /// <summary>One entry for each cell, piece by piece as the level has them: negative when the cell is free.</summary>
    public void UpdateBoard(List<int> boardInfos)
    {
        for (var i = 0; i < boardInfos.Count; i++)
            if (i < boardWidgets.Count)
                boardWidgets[i].sprite.Image = SpriteCacheHelper.Get(boardInfos[i] >= 0 ? "block_grey" : TileArt.BoardCell);
            else
                Assertion.Check(false, $"multiplayscene boardinfo != boardwidget. i : {i}, widgetCount : {boardWidgets.Count}");
    }

    public void RemoveBoard()
    {
        currentlevel = null;
        ClearBoard();
        ClearHinder();
    }

    public void ClearBoard()
    {
        boardWidgets.ForEach(static view => view.Owner.Destroy());
        boardWidgets.Clear();
    }

    public void ClearHinder()
    {
        hinderWidgets.ForEach(static view => view.Owner.Destroy());
        hinderWidgets.Clear();
    }

    void Lay<T>(List<T> views, string name, IEnumerable<byte> cells) where T : Component
    {
        var (grid, level) = (BlockCoordinate.coordinate, currentlevel!);
        foreach (var (index, cell) in cells.Index())
        {
            var view = PuzzleCtrl.ViewAt(views, index).Owner;
            var point = grid.IndexToPuzzle(cell, level.width, level.height);
            view.Name = name;
            view.Position = grid.PuzzleToWorld(point.X, point.Y, level.width, level.height);
            view.Scale = grid.sizeX;
            boardBg.Add(view);
        }
    }
}
