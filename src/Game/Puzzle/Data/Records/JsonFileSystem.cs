using System.Text;

namespace Cellora;

/// <summary>Where JSON texts are kept: records in the preferences, the catalogue's source files in the project.</summary>
[Guarded]
static class JsonFileSystem
{
    const string UsualFolder = "Assets/Data/text";

    static JsonFileSystem() => App.Resetting += () => Folder = UsualFolder;

    /// <summary>Where the source files of all data variants lie; by default in the project in which a tool runs.</summary>
    public static string Folder { get; set; } = UsualFolder;

    /// <summary>The record's text, empty when there is none.</summary>
    public static string LoadContext(string key) => Preferences.GetText(key);

    /// <summary>Lasts from the next <see cref="Preferences.Save"/> on.</summary>
    public static void SaveContext(string key, string content) => Preferences.Set(key, content);

    [NonTryCatchable]
    public static string Read(string path) => File.ReadAllText(PathOf(path));

    [NonTryCatchable]
    public static void Write(string path, string content) => WholeFile.Write(PathOf(path), Encoding.UTF8.GetBytes(content));

    public static string PathOf(string path) => Path.Combine(Folder, DataContainer.GetPostfix() ?? "", path + ".txt");
}
