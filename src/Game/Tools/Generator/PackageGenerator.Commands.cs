namespace Cellora.Tools;

// What the editor asks for around single levels.
sealed partial class PackageGenerator
{
    /// <summary>The level to edit or reform: its package and its position, from 0.</summary>
    public string editPack = "";
    public int editLevel;

    /// <summary>Adds a painted cell for each free one, labelled with its place.</summary>
    [Guarded]
    public void DrawBoard(int[][] board)
    {
        for (var x = 0; x < board.Length; x++)
            for (var y = 0; y < board[x].Length; y++)
                if (board[x][y] == EditBoard.Free)
                    Editor.editDrawCtrl.AddBoardCell(new(x, y)).txt.Text = $"({x}/{y})";
        Editor.editDrawCtrl.UpdateCurrentTileCount();
    }

    [Guarded]
    public async Task OnClickEditLevel()
    {
        if (ReadEditLevel() is { } board)
            await ShowEditLevel(board, "Edit");
    }

    /// <summary>Cuts the board of a level anew, as the panel says.</summary>
    [Guarded]
    public async Task OnClickReformLevel()
    {
        if (ReadEditLevel() is not { } board)
            return;
        var (panel, number) = (Editor.conditions, editLevel + 1);
        condition.ResetCondition();
        condition.packName = editPack;
        (condition.minBlockTile, condition.maxBlockTile) = (panel.minBlockTile, panel.maxBlockTile);
        (condition.boardSize, condition.blockCount) = (EditBoard.Count(board, EditBoard.Free), panel.blockCount);
        if (!CheckCapacity($"Package {editPack}, level {number}") || !await ShowEditLevel(board, "Reform"))
            return;
        (condition.rotate, condition.fakeCount) = (panel.isRotate, number % 5 == 0 ? panel.fakeCount : 0);
        SetConditions(number);
        await ReplaceLevel(board, editLevel);
    }

    /// <summary>The old level of the panel's package stays until the new one takes its place.</summary>
    public async Task ReplaceLevel(int[][] board, int position)
    {
        var (name, cells) = (Editor.conditions.packageName, EditBoard.Count(board, EditBoard.Free));
        var loss = $"Package {name}, level {position + 1} will be replaced by a new one in the shape on the grid ({cells} cells).";
        if (await EditSceneHandler.Agrees(loss + DescribeNewKind(Editor.level!, Editor.conditions), "Replace"))
            RunGenerator(board, position, replaces: true);
    }

    /// <summary>Also reaches a run that is between two levels.</summary>
    [Guarded]
    public void OnClickResetGenerator()
    {
        stopGenerate = IsRunning;
        Editor.generator.StopRun();
    }

    /// <summary>Of the packages in the loaded sheet. Those that ship are read from the catalogue again afterwards.</summary>
    [Guarded]
    public void DeletePackFiles()
    {
        foreach (var name in pr.GetPackNameList.Intersect(PackageFiles.Edited))
        {
            Log.Info("Delete File : " + name);
            File.Delete(PackageFiles.PathOf(name));
        }
    }

    /// <summary>The board of the level, or nothing and a word to the designer.</summary>
    int[][]? ReadEditLevel()
    {
        int[][] board = [];
        return Editor.LoadPackage(editPack) && Editor.Has(editLevel + 1)
            && PackageReader.SetBoardInfo($"packages.{editPack}.levels.{editLevel}", ref board) ? board : null;
    }

    /// <summary>Brings it to the grid, unless that would cost a drawing that the designer keeps.</summary>
    async Task<bool> ShowEditLevel(int[][] board, string command)
    {
        if (!await Editor.MayLoseDrawing(command) || !Editor.Select(editLevel + 1))
            return false;
        ShowBoard(board);
        KeepKind(Editor.level!, Editor.conditions);
        return true;
    }

    /// <summary>What is made from a level's shape turns and deceives like it, unless the designer then says otherwise.</summary>
    static void KeepKind(Data.Level level, EditLevelConditions panel)
    {
        (panel.isRotate, panel.isFake) = (level.isRotate, level.isFake);
        if (level.isFake)
            panel.fakeCount = level.level.Length - level.blockcount;
    }

    /// <summary>The panel's switches may still stand as another level left them.</summary>
    static string DescribeNewKind(Data.Level old, EditLevelConditions panel)
    {
        var changes = new List<string>();
        if (old.isRotate != panel.isRotate)
            changes.Add("Rotate " + (panel.isRotate ? "on" : "off"));
        if (old.isFake != panel.isFake)
            changes.Add("Decoys " + (panel.isFake ? "on" : "off"));
        return changes.Count == 0 ? "" : $" Unlike the old one, it will be made with {string.Join(" and ", changes)}.";
    }

    void ShowBoard(int[][] board)
    {
        Editor.editDrawCtrl.ReSet();
        Editor.EnterEdit(); // a cell that comes to life later would lose its label
        DrawBoard(board);
        Editor.editDrawCtrl.MarkSaved();
        Editor.EnterEdit(); // the grid grows with the board
        Editor.generator.ClearBlockCountGroup();
    }
}
