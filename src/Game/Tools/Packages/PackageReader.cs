using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Cellora.Tools;

/// <summary>The files that the level tools share: boards of existing levels, the list of packages, generation sheets.</summary>
sealed partial class PackageReader
{
    /// <summary>A reason for two boards to count as the same.</summary>
    public enum Reason { Symmetry }

    static readonly JsonSerializerOptions indented = new() { WriteIndented = true };

    /// <summary>The project's folder of source files, "Assets"; the texts lie below it.</summary>
    public static string AssetFolder => Path.GetFullPath(Path.Combine(JsonFileSystem.Folder, "..", ".."));

    /// <summary>Replaces the board by that of a level, named like "packages.Basic5.levels.3": its cells are free.</summary>
    /// <returns>False when the package could not be read. A level that it lacks only leaves the board as it is.</returns>
    [Guarded]
    public static bool SetBoardInfo(string levelKey, ref int[][] board)
    {
        var key = levelKey.Split('.');
        var file = key[1] + "_package";
        var checker = new ErrorChecker();
        try
        {
            using var levels = JsonDocument.Parse(PackageFiles.Text(key[1]));
            foreach (var level in levels.RootElement.EnumerateArray())
                if (checker.Read(level)?.Split('.')[^1] == key[3])
                {
                    board = checker.GetBoard();
                    break;
                }
            return true;
        }
        catch (IOException)
        {
            ShowError($"There was a problem opening the file. ::: {JsonFileSystem.PathOf(file)}"
                + $" / Please check that the package {key[1]} was added to packages.txt.");
        }
        catch (JsonException)
        {
            ShowError($"There was a problem reading the file. ::: {JsonFileSystem.PathOf(file)} Please ask a programmer.");
        }
        catch (Exception)
        {
            ShowError($"The package name or level is wrong ::: {checker.GetErrorStr()}. Please check the level file.");
        }
        return false;
    }

    /// <summary>The level files directly in a folder.</summary>
    [Guarded]
    public static List<string> GetPackFileNameInFolder(string folderPath) =>
        [.. Directory.GetFiles(folderPath).Where(path => path.EndsWith("_package.txt", StringComparison.Ordinal))];

    /// <summary>Adds a package to the end of the list "packages.txt".</summary>
    [Guarded]
    public static void AddPackage(string packName, string author, string desc, bool isRotateMode)
    {
        try
        {
            var packages = JsonNode.Parse(JsonFileSystem.Read("packages"))!.AsArray();
            packages.Add(new JsonObject
            {
                ["key"] = "packages." + packName,
                ["author"] = author,
                ["name"] = packName,
                ["display"] = packName,
                ["desc"] = desc,
                ["achieveKey"] = "com.corvane.ap.cellora.achievement." + packName.ToLowerInvariant(),
                ["isRotateMode"] = isRotateMode,
                ["updateNumber"] = -1,
                ["isDaily"] = false,
                ["levels"] = packName + "_package",
            });
            JsonFileSystem.Write("packages", packages.ToJsonString(indented));
        }
        catch (Exception failure)
        {
            Log.Error(nameof(AddPackage), failure);
            ShowError("The package name or level is wrong.");
        }
    }

    /// <summary>True when two lists of blocks cover the same cells, however the blocks are cut.</summary>
    [Guarded]
    public static bool CheckSameBoard(List<List<int>> originBoardList, List<List<int>> newBoardList, Action<Reason> callback)
    {
        var origin = originBoardList.SelectMany(block => block).ToArray();
        var cells = newBoardList.SelectMany(block => block).ToArray();
        if (origin.Length != cells.Length || origin.Except(cells).Any())
            return false;
        callback(Reason.Symmetry);
        return true;
    }

    static void ShowError(string message) => Alerts.Show("Read Error", message);
}
