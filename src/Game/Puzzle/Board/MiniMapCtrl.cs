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

    public void GenerateBoard()
    {
        foreach (var cell in currentlevel!.level.Take(currentlevel.blockcount).SelectMany(static piece => piece))
            boardWidgets.Add(Lay<BoardWidgetHandler>("board", cell));
    }

    public void GenerateHinder()
    {
        foreach (var cell in currentlevel!.hinder ?? [])
            hinderWidgets.Add(Lay<HinderWidgetHandler>("hinder", cell));
    }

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

    T Lay<T>(string name, byte cell) where T : Component
    {
        var (grid, level) = (BlockCoordinate.coordinate, currentlevel!);
        var view = Widget.Create<T>()!;
        var point = grid.IndexToPuzzle(cell, level.width, level.height);
        view.Owner.Name = name;
        view.Owner.Position = grid.PuzzleToWorld(point.X, point.Y, level.width, level.height);
        view.Owner.Scale = grid.sizeX;
        boardBg.Add(view.Owner);
        return view;
    }
}
