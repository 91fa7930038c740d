using System.Collections;

namespace Cellora.Tools;

/// <summary>
/// Makes random levels for a package and keeps its file. The run is a routine without a scene: the editor steps it once
/// per frame, a batch run as fast as it likes.
/// </summary>
sealed partial class EditGenerator(Random random)
{
    const int Passes = 3;
    const int AttemptsPerPass = 100;

    /// <summary>Blocks laid in the search for a short cut: enough for usual boards, and a vast one freezes nothing.</summary>
    const int SearchLimit = 50_000;

    /// <summary>The six neighbours of a cell: up, down, and both on either side.</summary>
    public enum Direction { U, D, LU, LD, RU, RD }

    /// <summary>The package whose file receives the levels.</summary>
    public string? packageName;

    /// <summary>Sizes of random boards, limits included.</summary>
    public int widthMin = 5, widthMax = 5, heightMin = 5, heightMax = 5;

    /// <summary>Cells of a block, limits included.</summary>
    public int minBlockTile = 4, maxBlockTile = 6;
    public int blockCount = 4;

    /// <summary>Levels with more pairs of equal blocks are turned away.</summary>
    public int overlapBlockCount = 999;

    /// <summary>Blocks tried on a board before it is given up.</summary>
    public int blockAttempts = 1000;

    /// <summary>Cells cut out of a random board.</summary>
    public int shapeCount;
    public bool isDouble, isRotate, isFake, isCustomBoard;

    /// <summary>Decoys per level, when <see cref="isFake"/> is set.</summary>
    public int fakeCount;
    public int[][]? customBoard;

    /// <summary>Levels made by the current run, saved only when all are there.</summary>
    public readonly List<Data.Level> generatorLevels = [];

    /// <summary>Set from the request until the run has told its caller, who can tell a stop from a failure by it.</summary>
    public bool stopRequested;

    /// <summary>The editor's line about the run, and what it is busy with.</summary>
    public Action<string>? SetGeneratorInfo { get; set; }
    public Action<string>? SetPrompt { get; set; }

    /// <summary>Why the last run made nothing, in words for the designer.</summary>
    public string Failure { get; private set; } = "";

    /// <summary>Another run would end no better.</summary>
    public bool HasSaveFailed { get; private set; }

    public int createCount => generatorLevels.Count;

    public void StopRun() => stopRequested = true;

    /// <summary>
    /// Makes levels and saves them into the package at a position, -1 for its end. Every end of the run, an error too,
    /// tells the result once: true when the levels are saved.
    /// </summary>
    public IEnumerator GeneratorLevel(int levelCount, int index, Action<bool> result, bool replaces = false)
    {
        var saved = false;
        generatorLevels.Clear();
        (stopRequested, HasSaveFailed, Failure) = (false, false, "the blocks did not work out on the board.");
        try
        {
            if (FindFault() is { } fault)
            {
                Log.Error(fault);
                Failure = Explain(fault);
                yield break;
            }
            for (var attempt = 0; attempt < Passes * AttemptsPerPass && levelCount > 0; attempt++)
            {
                yield return null;
                SetGeneratorInfo?.Invoke($" ({attempt / 3}/100)% ..");
                SetPrompt?.Invoke("-Making blocks...-");
                if (MakeLevel() is { } level && !IsRepeated(level))
                    generatorLevels.Add(level);
                yield return null;
                if (stopRequested)
                    yield break;
                if (createCount < levelCount)
                    continue;
                saved = Save(index, replaces);
                if (!saved)
                    (HasSaveFailed, Failure) = (true, "the file of the package could not be written.");
                SetGeneratorInfo?.Invoke("-done-");
                SetPrompt?.Invoke(saved ? "-Finished!-" : "");
                yield break;
            }
            if (createCount > 0)
                Failure = $"only {createCount} of {levelCount} levels worked out.";
        }
        finally
        {
            result(saved);
            stopRequested = false;
        }
    }

    /// <summary>One attempt. Nothing when the blocks do not work out on the board, or the catalogue would refuse them.</summary>
    public Data.Level? MakeLevel() =>
        FillBoard() && ConvertData() is { } level && !IsTwoEqualsBlock(level.level, level.width)
            && LevelFault.FindShortCut(level, SearchLimit) is null ? level : null;

    /// <summary>Cuts a new board into blocks.</summary>
    public bool FillBoard() => (isCustomBoard ? CustomInit() : Init()) && GeneratorBoard();

    /// <summary>Small boards have few good cuts, and a batch run takes its boards from the catalogue.</summary>
    bool IsRepeated(Data.Level level)
    {
        var others = PackageFiles.Shipped.Where(other => other.name != packageName).SelectMany(static other => other.levels);
        if (!Puzzle.Of(level).IsAmong(others.Concat(PackageFiles.Peek(packageName!)).Concat(generatorLevels)))
            return false;
        Failure = "the levels that were found exist already.";
        return true;
    }

    /// <summary>Settings that can never give a level are refused before the run starts.</summary>
    string? FindFault()
    {
        if (isFake && fakeCount < 0)
            return "fakeCount 0";
        if (string.IsNullOrEmpty(packageName))
            return "Fill PackageName";
        if (blockCount < 1 || minBlockTile < 1 || minBlockTile > maxBlockTile)
            return "A level needs blocks, and their cells go from 1 or more upwards";
        if (!isCustomBoard && (widthMin < 1 || heightMin < 1 || widthMin > widthMax || heightMin > heightMax))
            return "Width and height go from 1 or more upwards";
        if (blockCount + (isFake ? fakeCount : 0) > TrayLayout.MaxPieces)
            return $"A level has at most {TrayLayout.MaxPieces} blocks and decoys";
        if ((isCustomBoard ? customBoard!.Sum(column => column.Length) : widthMax * heightMax) > EditBoard.MaxCells)
            return $"A board has at most {EditBoard.MaxCells} cells";
        if (isCustomBoard)
        {
            var cells = EditBoard.Count(customBoard!, EditBoard.Free);
            return FitsBlocks(cells, cells) ? null : $"Not Invalide {cells}/{maxBlockTile}/{minBlockTile}/{blockCount}";
        }
        return FitsBlocks(widthMin * heightMin - shapeCount, widthMax * heightMax - shapeCount) ? null : "Not Invalide";
    }

    string Explain(string fault) => !fault.StartsWith("Not Invalide", StringComparison.Ordinal) ? fault + "."
        : $"{blockCount} blocks of {minBlockTile} to {maxBlockTile} cells cannot fill a board of "
            + (isCustomBoard
                ? $"{EditBoard.Count(customBoard!, EditBoard.Free)} cells."
                : $"{widthMin * heightMin} to {widthMax * heightMax} cells.");

    /// <summary>True when some number of cells between the limits can be cut into the wanted blocks.</summary>
    bool FitsBlocks(int fewestCells, int mostCells) =>
        fewestCells <= blockCount * maxBlockTile && mostCells >= blockCount * minBlockTile;
}
