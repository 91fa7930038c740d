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

    static string ListFolder => Path.Combine(AssetFolder, "PackData");

    /// <summary>The rows of a sheet; nothing when there is no file or a row cannot be read.</summary>
    [Guarded]
    public List<PackageGenerator.Info>? GetInfoListFromCSV(string path)
    {
        if (!File.Exists(path))
            return null;
        var rows = new List<PackageGenerator.Info>();
        foreach (var line in File.ReadLines(path))
        {
            var columns = line.Split(',');
            if (string.IsNullOrWhiteSpace(line) || columns[0].Equals("package", StringComparison.OrdinalIgnoreCase))
                continue;
            rows.Add(ReadInfo(columns));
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
        index = columns[1],
        boardSize = columns[2],
        blockCount = columns[3],
        fakeCount = int.Parse(columns[4], CultureInfo.InvariantCulture),
        rotatePackage = bool.Parse(columns[5]),
        minBlockTile = int.Parse(columns[6], CultureInfo.InvariantCulture),
        maxBlockTile = int.Parse(columns[7], CultureInfo.InvariantCulture),
    };

    /// <summary>Lists the levels of all packages by the size of their board. Rotate packages stay out.</summary>
    [Guarded]
    public void SaveBoardCountToCSV()
    {
        var lists = Enumerable.Range(0, EditBoard.MaxCells + 1).Select(_ => new List<string>()).ToArray();
        foreach (var path in GetPackFileNameInFolder(Path.GetDirectoryName(JsonFileSystem.PathOf("packages"))!))
        {
            var package = Path.GetFileName(path)[..^"_package.txt".Length];
            var levels = RecordJsonReader.Read<Data.Level[]>(File.ReadAllText(path))!;
            foreach (var (i, level) in levels.Index().TakeWhile(entry => !entry.Item.isRotate))
                lists[level.level.SelectMany(block => block).Distinct().Count()].Add($"packages.{package}.levels.{i}");
        }
        MakeResultFile(lists);
        Alerts.Show("File creation complete", "The level lists by board size are complete.");
    }

    /// <summary>Writes the lists, one file for each size that has levels; what stood in it before is replaced.</summary>
    [Guarded]
    public void MakeResultFile(IReadOnlyList<List<string>> lists)
    {
        var files = lists.Index().Where(list => list.Item.Count > 0)
            .ToLookup(list => outputPath == "" ? Path.Combine(ListFolder, $"PackData_Size{list.Index}.csv") : outputPath);
        foreach (var file in files)
        {
            var text = new StringBuilder();
            foreach (var (size, keys) in file)
            {
                text.AppendLine("Cellora Boards").AppendLine(CultureInfo.InvariantCulture, $"Total Levels,==>,{keys.Count}");
                foreach (var key in keys)
                    text.AppendLine(CultureInfo.InvariantCulture, $"{size},{key}");
            }
            WholeFile.Write(file.Key, Encoding.UTF8.GetBytes(text.ToString()));
        }
    }

    /// <summary>Looks which sizes have lists. False when there are none.</summary>
    [Guarded]
    public bool InitMinMaxBoardCount()
    {
        foreach (var path in Directory.GetFiles(ListFolder, "*.csv"))
            if (SizeInName().Match(Path.GetFileName(path)) is { Success: true } name)
            {
                var size = int.Parse(name.Groups[1].ValueSpan, CultureInfo.InvariantCulture);
                (MinCountBoard, MaxCountBoard) = (Math.Min(MinCountBoard, size), Math.Max(MaxCountBoard, size));
            }
        return MaxCountBoard >= 0;
    }

    /// <summary>A random level whose board has this many cells.</summary>
    [Guarded]
    public static string? GetRandBoardKey(int size)
    {
        var start = size.ToString(CultureInfo.InvariantCulture) + ",";
        var keys = File.ReadLines(Path.Combine(ListFolder, $"PackData_Size{size}.csv"))
            .Where(line => line.StartsWith(start, StringComparison.Ordinal)).Select(line => line[start.Length..]).ToArray();
        var key = keys[Chance.Source.Next(keys.Length)];
        Log.Info($"[PackageReader] Get Board Key... board size({size}), number of reference levels({keys.Length} --> {key}");
        return key;
    }

    [GeneratedRegex("_Size([0-9]+)")]
    private static partial Regex SizeInName();
}
