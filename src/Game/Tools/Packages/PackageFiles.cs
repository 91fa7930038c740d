using System.Text.Json;
using Cellora.Data;

namespace Cellora.Tools;

/// <summary>
/// Where the tools find the levels of a package. It is read from the catalogue that ships until it is first changed; from then on
/// it has a file, which also goes before the generated levels when the catalogue is made.
/// </summary>
static class PackageFiles
{
    const string Suffix = "_package";

    public static string Folder => Path.GetDirectoryName(JsonFileSystem.PathOf("packages"))!;

    /// <summary>The packages that have a file.</summary>
    public static string[] Edited => EditedIn(Folder);

    public static string[] Names => [.. Shipped.Select(static package => package.name).Union(Edited)];

    public static IEnumerable<Package> Shipped => DataContainer.Data.packages.Concat(DataContainer.Data.multipackages);

    /// <summary>A name becomes part of a path and of record keys.</summary>
    public static bool IsName(string? name) =>
        !string.IsNullOrEmpty(name) && name.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-');

    public static string PathOf(string name) => IsName(name)
        ? JsonFileSystem.PathOf(name + Suffix)
        : throw new InvalidDataException($"'{name}' is no name for a package: use letters, digits, _ and -.");

    public static string[] EditedIn(string folder) => !Directory.Exists(folder) ? [] :
    [
        .. PackageReader.GetPackFileNameInFolder(folder).Select(NameOf).Order(StringComparer.Ordinal),
    ];

    public static string NameOf(string path) => Path.GetFileNameWithoutExtension(path)[..^Suffix.Length];

    /// <summary>As it stands in the file, or would. A package that doesn't exist is a missing file.</summary>
    public static string Text(string name) => !File.Exists(PathOf(name)) && FindShipped(name) is { } levels
        ? RecordJsonWriter.Write(levels, pretty: false)
        : File.ReadAllText(PathOf(name));

    /// <summary>Levels that the caller may change; none for a new package.</summary>
    public static List<Level> Read(string name) =>
        File.Exists(PathOf(name)) || FindShipped(name) is not null ? [.. Parse(Text(name), PathOf(name))] : [];

    /// <summary>Only to look at, and much quicker for a package without a file.</summary>
    public static Level[] Peek(string name) =>
        File.Exists(PathOf(name)) ? ReadFrom(Folder, name) : FindShipped(name) ?? [];

    public static Level[] ReadFrom(string folder, string name)
    {
        var path = Path.Combine(folder, name + Suffix + ".txt");
        return Parse(File.ReadAllText(path), path);
    }

    public static void Write(string name, List<Level> levels)
    {
        for (var i = 0; i < levels.Count; i++)
            levels[i].key = $"packages.{name}.levels.{i}";
        WholeFile.Write(PathOf(name), System.Text.Encoding.UTF8.GetBytes(RecordJsonWriter.Write(levels.ToArray(), pretty: true)));
    }

    static Level[]? FindShipped(string name) => Shipped.FirstOrDefault(package => package.name == name)?.levels;

    static Level[] Parse(string text, string path)
    {
        try
        {
            var levels = RecordJsonReader.Read<Level[]>(text) ?? throw new JsonException("There is no list of levels.");
            var at = Array.FindIndex(levels, static level => level is not { level: not null, index: not null, width: > 0 });
            return at < 0 ? levels : throw new JsonException($"Level {at + 1} lacks its blocks, their order or its width.");
        }
        catch (JsonException broken)
        {
            var place = broken.LineNumber is { } line ? $" in line {line + 1}." : $". {broken.Message}";
            throw new InvalidDataException($"{path} is damaged{place}", broken);
        }
    }
}
