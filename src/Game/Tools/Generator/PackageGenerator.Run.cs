namespace Cellora.Tools;

// A batch run. Each level takes the place of the old one in a single write, so the run may end at any point.
sealed partial class PackageGenerator
{
    /// <summary>Boards that a level gets before its row counts as impossible.</summary>
    const int Repeats = 10;

    public bool stopGenerate;

    readonly Condition condition = new();
    bool isInit;
    bool isSuccess;

    public EditSceneHandler Editor { get; init; } = null!;

    public bool IsRunning { get; private set; }

    /// <summary>The level that the run is at.</summary>
    public string Progress { get; private set; } = "";

    /// <summary>Where pictures of levels go.</summary>
    public static string OutputFolder => Path.Combine(PackageReader.AssetFolder, "PackageGenerator");

    /// <summary>Looks which sizes of boards there are to draw from.</summary>
    [Guarded]
    public void Init()
    {
        isInit = pr.InitMinMaxBoardCount();
        if (!isInit)
            Log.Info(NoBoards);
    }

    public void OnClickCreatePackage()
    {
        if (!Editor.IsBusy)
            CreatePackages().Forget();
    }

    /// <summary>Has a board, or the painted one, cut into a level at a position; -1 is the end of the package.</summary>
    [Guarded]
    public void RunGenerator(int[][]? board, int idx, bool replaces = false)
    {
        isSuccess = false;
        if ((board ?? Editor.PaintedBoard()) is not { } cells)
            return;
        Editor.Generate(new(idx, cells) { Replaces = replaces }, result =>
        {
            isSuccess = result;
            stopGenerate |= Editor.generator.stopRequested;
            if (result)
                Editor.ShowStored(idx);
            if (!IsRunning)
                Editor.ReportGeneration(result, idx, replaces ? "-Saved!-" : "-Generated!-");
        });
    }

    [Guarded]
    async Task CreatePackages()
    {
        if (!CanStart() || !await MayReplace() || !await Editor.MayLoseDrawing("Create"))
            return;
        (IsRunning, customPack, stopGenerate) = (true, "", false);
        try
        {
            var work = infoList.SelectMany(static row => Numbers(row).Select(idx => (Row: row, Idx: idx))).ToArray();
            foreach (var (done, (row, idx)) in work.Index())
            {
                Progress = $"{row.packName} {idx} ({done + 1}/{work.Length})";
                if (!await MakeLevel(row, idx))
                    return;
            }
            CheckInvalidHardLevel();
            Alerts.Show("New levels made", "The generator has finished.").Forget();
        }
        finally { IsRunning = false; }
    }

    bool CanStart()
    {
        Init();
        if (!isInit)
            return Refuse(NoBoards);
        if (infoList.Count == 0)
            return Refuse("There are no rows. Load the sheet or add a row.");
        if (infoList.FindIndex(row => !IsValidInfo(row)) is >= 0 and var at)
        {
            Log.Info("The info list looks wrong");
            return Refuse($"Row {at + 1}: {DescribeFault(infoList[at])}");
        }
        return InitHardLevelList();
    }

    /// <summary>Asks when the rows name levels that are there already.</summary>
    async Task<bool> MayReplace()
    {
        var (losses, panel) = (new List<string>(), Editor.conditions);
        foreach (var rows in infoList.GroupBy(static row => row.packName))
        {
            var shown = (Editor.editPackage, panel.levelLength);
            if (!Editor.LoadPackage(rows.Key))
                return false;
            var length = panel.levelLength;
            (Editor.editPackage, panel.levelLength) = shown; // the designer may keep everything, and go on with that package
            var count = rows.SelectMany(Numbers).Distinct().Count(number => number <= length);
            if (count > 0)
                losses.Add($"{count} of {length} in {rows.Key}");
        }
        return losses.Count == 0
            || await EditSceneHandler.Agrees($"Levels will be replaced: {string.Join(", ", losses)}", "Replace");
    }

    /// <summary>False ends the run; the designer has been told why.</summary>
    async Task<bool> MakeLevel(Info row, int idx)
    {
        var place = $"Package {row.packName}, level {idx}";
        for (var attempt = 0; attempt < Repeats; attempt++)
        {
            Log.Info($"[Generator] Start Level {idx}");
            DrawCondition(row, idx);
            var board = await FindBoard(row);
            if (IsStopped())
                return false;
            if (board is null)
                return Refuse($"{place}: there is no board of {condition.boardSize} cells to draw from.");
            if (!CheckCapacity(place))
                return false;
            SetConditions(idx);
            if (!Editor.CanStoreAt(idx - 1))
                return false;
            ShowBoard(board);
            RunGenerator(board, idx - 1, replaces: true);
            await Frames.Until(() => Editor.isDone);
            if (IsStopped())
                return false;
            if (isSuccess)
                return await Complete(board, idx);
            if (Editor.generator.HasSaveFailed)
                return Refuse($"{place}: {Editor.generator.Failure}");
            Log.Info("Making failed, making it again...");
        }
        return Refuse($"{place}: none of {Repeats} boards worked out. {Editor.generator.Failure}");
    }

    void DrawCondition(Info row, int idx)
    {
        condition.ResetCondition();
        (condition.packName, condition.rotate) = (row.packName, row.rotatePackage);
        (condition.minBlockTile, condition.maxBlockTile) = (row.minBlockTile, row.maxBlockTile);
        (condition.boardSize, condition.blockCount) = (Draw(row.boardSize), Draw(row.blockCount));
        condition.fakeCount = hardLevelList.Contains(idx) ? row.fakeCount : 0;
    }

    async Task<bool> Complete(int[][] board, int idx)
    {
        doneIndexing = false;
        Editor.Run(CoCheckInvalidRoot());
        await Frames.Until(() => doneIndexing);
        Log.Info($"[Generator] Complete {levelKey} -> {condition.packName}.{idx}");
        foreach (var cell in EditBoard.FreeCells(board).Where(cell => GetNeighborBlockCount(board, cell) == 0))
            Log.Info($"Isolated Block Found >>> ({cell.X}, {cell.Y})");
        return true;
    }

    bool CheckCapacity(string place)
    {
        const string notMet = "The conditions are not met. Please change the values.";
        var (cells, blocks) = (condition.boardSize, condition.blockCount);
        var (least, most) = (condition.minBlockTile, condition.maxBlockTile);
        if (most * blocks < cells)
            return Refuse($"maxBlockTile * blockCnt < curBoardSize\n{notMet} {most}/{blocks}/{cells}\n{place}");
        return cells >= least * blocks
            || Refuse($"totalBoardCount < minBlockTile * blockCount\n{notMet} {cells}/{least}/{blocks}\n{place}");
    }

    void SetConditions(int idx)
    {
        var panel = Editor.conditions;
        (panel.packageName, panel.levelIndex, panel.levelCount) = (condition.packName!, idx, 1);
        (panel.minBlockTile, panel.maxBlockTile) = (condition.minBlockTile, condition.maxBlockTile);
        (panel.blockCount, panel.isRotate) = (condition.blockCount, condition.rotate);
        panel.isFake = condition.fakeCount > 0;
        if (panel.isFake)
            panel.fakeCount = condition.fakeCount;
    }

    bool IsStopped()
    {
        if (!stopGenerate)
            return false;
        stopGenerate = false;
        Alerts.Show("Stopped", "Package making was stopped.");
        return true;
    }

    static bool Refuse(string reason)
    {
        Alerts.Show("Check the conditions", reason);
        return false;
    }

    /// <summary>A number of a range, without its upper end.</summary>
    static int Draw(string range)
    {
        var (min, max) = Bounds(range);
        return Chance.Source.Next(min, max);
    }
}
