using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Cellora.Tools;

/// <summary>The generation sheet, and the lists of levels by the size of their board from which a run takes its shapes.</summary>
sealed partial class PackageReader
{
    /// <summary>The names of all packages that a sheet has brought, in order of appearance.</summary>
    public List<string> GetPackNameList { get; } = [];

    /// <summary>When set, the lists of all sizes go into this one file.</summary>
    public string outputPath { get; set; } = "";

    /// <summary>The smallest and the largest board of which there are lists.</summary>
    public int MinCountBoard { get; private set; } = 999;
    public int MaxCountBoard { get; private set; } = -1;

    /// <summary>The place at which the last sheet could not be read.</summary>
    public string? SheetFault { get; private set; }

    static string ListFolder => Path.Combine(AssetFolder, "PackData");

    /// <summary>The rows of a sheet; nothing when there is no file or a row cannot be read.</summary>
    [Guarded]
    public List<PackageGenerator.Info>? GetInfoListFromCSV(string path)
    {
        SheetFault = null;
        if (!File.Exists(path))
            return null;
        var rows = new List<PackageGenerator.Info>();
        foreach (var (number, line) in File.ReadLines(path).Index())
        {
            var columns = line.Split(',');
            if (string.IsNullOrWhiteSpace(line) || columns[0].Equals("package", StringComparison.OrdinalIgnoreCase))
                continue;
            try
            {
                rows.Add(ReadInfo(columns));
            }
            catch (FormatException wrong)
            {
                Log.Warning(SheetFault = $"{Path.GetFileName(path)}, line {number + 1}: {wrong.Message}");
                return null;
            }
            if (GetPackNameList.Contains(columns[0]))
                continue;
            GetPackNameList.Add(columns[0]);
            Log.Info("New Pack : " + columns[0]);
        }
        return rows;
    }

    /// <summary>A row's first eight columns; further ones belong to others.</summary>
    [NonTryCatchable]
    public static PackageGenerator.Info ReadInfo(string[] columns) => new()
    {
        packName = columns[0],
        index = Column<string>(columns, 1, "Index"),
        boardSize = Column<string>(columns, 2, "BoardSize"),
        blockCount = Column<string>(columns, 3, "BlockCount"),
        fakeCount = Column<int>(columns, 4, "FakeCount"),
        rotatePackage = Column<bool>(columns, 5, "RotatePackage"),
        minBlockTile = Column<int>(columns, 6, "MinBlockTile"),
        maxBlockTile = Column<int>(columns, 7, "MaxBlockTile"),
    };

    /// <summary>Lists the levels of all packages by the size of their board. Rotate packages stay out.</summary>
    [Guarded]
    public void SaveBoardCountToCSV()
    {
        var lists = Enumerable.Range(0, EditBoard.MaxCells + 1).Select(_ => new List<string>()).ToArray();
        try
        {
            foreach (var package in PackageFiles.Names)
                foreach (var (i, level) in PackageFiles.Peek(package).Index().TakeWhile(entry => !entry.Item.isRotate))
                    lists[level.level.Take(level.blockcount).Sum(block => block.Length)].Add($"packages.{package}.levels.{i}");
        }
        catch (InvalidDataException damage)
        {
            ShowError(damage.Message);
            return;
        }
        if (MakeResultFile(lists))
            Alerts.Show("File creation complete", "The level lists by board size are complete.");
    }

    /// <summary>Adds the lists to their files, one for each size that has levels.</summary>
    [Guarded]
    public bool MakeResultFile(IReadOnlyList<List<string>> lists)
    {
        var files = lists.Index().Where(list => list.Item.Count > 0)
            .ToLookup(list => outputPath == "" ? Path.Combine(ListFolder, $"PackData_Size{list.Index}.csv") : outputPath);
        foreach (var file in files)
        {
            var text = new StringBuilder(File.Exists(file.Key) ? File.ReadAllText(file.Key) : "");
            foreach (var (size, keys) in file)
            {
                text.AppendLine("Cellora Boards").AppendLine(CultureInfo.InvariantCulture, $"Total Levels,==>,{keys.Count}");
                foreach (var key in keys)
                    text.AppendLine(CultureInfo.InvariantCulture, $"{size},{key}");
            }
            WholeFile.Write(file.Key, Encoding.UTF8.GetBytes(text.ToString()));
        }
        return true;
    }

    /// <summary>Looks which sizes have lists. False when there are none.</summary>
    [Guarded]
    public bool InitMinMaxBoardCount()
    {
        foreach (var path in Directory.Exists(ListFolder) ? Directory.GetFiles(ListFolder, "*.csv") : [])
            if (SizeInName().Match(Path.GetFileName(path)) is { Success: true } name)
            {
                var size = int.Parse(name.Groups[1].ValueSpan, CultureInfo.InvariantCulture);
                (MinCountBoard, MaxCountBoard) = (Math.Min(MinCountBoard, size), Math.Max(MaxCountBoard, size));
            }
        return MaxCountBoard >= 0;
    }

    /// <summary>A random level whose board has this many cells; nothing without a list of that size.</summary>
    [Guarded]
    public static string? GetRandBoardKey(int size)
    {
        var path = Path.Combine(ListFolder, $"PackData_Size{size}.csv");
        if (!File.Exists(path))
            return null;
        var start = size.ToString(CultureInfo.InvariantCulture) + ",";
        var keys = File.ReadLines(path)
            .Where(line => line.StartsWith(start, StringComparison.Ordinal)).Select(line => line[start.Length..]).ToArray();
        var key = keys[Chance.Source.Next(keys.Length)];
        Log.Info($"[PackageReader] Get Board Key... board size({size}), number of reference levels({keys.Length} --> {key}");
        return key;
    }

    static T Column<T>(string[] columns, int at, string name) where T : IParsable<T> =>
        at < columns.Length && T.TryParse(columns[at], CultureInfo.InvariantCulture, out var value) ? value
        : throw new FormatException(
            $"package {columns[0]}, column {name} " + (at < columns.Length ? $"cannot be '{columns[at]}'." : "is missing."));

    [GeneratedRegex("_Size([0-9]+)")]
    private static partial Regex SizeInName();
}
