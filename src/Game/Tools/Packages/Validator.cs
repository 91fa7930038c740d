using System.Text.RegularExpressions;

namespace Cellora.Tools;

/// <summary>Checks the level files of a project, for the developer.</summary>
[Guarded]
static partial class Validator
{
    /// <summary>Runs every check, also after one has failed.</summary>
    public static bool Validate() => ValidatePackageKey() & ValidateZVQ() & ValidateLevels();

    /// <summary>A level under a bare number would lose its player's record.</summary>
    public static bool ValidatePackageKey() =>
        Check(Texts(JsonFileSystem.Folder).Union(Texts(PackageFiles.Folder)),
            path => BareKey().Match(File.ReadAllText(path)) is { Success: true } key ? key.Value : null);

    /// <summary>Checks nothing: its line in the log shows that the checks have run.</summary>
    public static bool ValidateZVQ()
    {
        Log.Info(nameof(ValidateZVQ));
        return true;
    }

    /// <summary>Every level can be solved as it is stored.</summary>
    public static bool ValidateLevels() => Check(Texts(PackageFiles.Folder, "*_package.txt"), path =>
    {
        var level = Array.Find(PackageFiles.Peek(PackageFiles.NameOf(path)), level => LevelFault.Find(level) != null);
        return level == null ? null : $"{level.key} {LevelFault.Find(level)}";
    });

    static string[] Texts(string folder, string pattern = "*.txt") =>
        Directory.Exists(folder) ? Directory.GetFiles(folder, pattern) : [];

    static bool Check(IEnumerable<string> paths, Func<string, string?> findFault)
    {
        var isValid = true;
        foreach (var path in paths)
            if (FindFault(path, findFault) is { } fault)
            {
                Log.Error($"Validation failed! \nText file : {path},\t{fault}");
                isValid = false;
            }
        return isValid;
    }

    /// <summary>A file that can't even be read is the worst of them, and must not hide those after it.</summary>
    static string? FindFault(string path, Func<string, string?> find)
    {
        try
        {
            return find(path);
        }
        catch (Exception damage)
        {
            return damage.Message;
        }
    }

    [GeneratedRegex("\"key\"\\s*:\\s*\"[0-9]+\"")]
    private static partial Regex BareKey();
}
