namespace Cellora.Engine;

/// <summary>
/// The files that ship with the game, by their name below the folder "resources" and without ending: "texts/en". Other dots belong
/// to the name ("game.configuration"). Only what lies in the folder has a name, so no name leads out of it.
/// </summary>
[OutlivesReset]
public static class Resources
{
    static readonly Lock gate = new();
    static readonly HashSet<string> missed = [];
    static string folder = Path.Combine(AppContext.BaseDirectory, "resources");
    static Dictionary<string, string>? paths;

    /// <summary>Beside the program, unless a test or a tool brings its own.</summary>
    public static string Folder
    {
        get => folder;
        set
        {
            lock (gate)
            {
                (folder, paths) = (value, null);
                missed.Clear();
            }
        }
    }

    public static bool Has(string name)
    {
        lock (gate)
            return Paths.ContainsKey(name);
    }

    public static string? Text(string name) => Find(name) is { } path ? File.ReadAllText(path) : null;

    public static byte[]? Bytes(string name) => Find(name) is { } path ? File.ReadAllBytes(path) : null;

    public static Stream? Open(string name) => Find(name) is { } path ? File.OpenRead(path) : null;

    /// <summary>All names below a folder, in the same order on every system.</summary>
    public static string[] Names(string below)
    {
        lock (gate)
            return [.. Paths.Keys.Where(name => name.StartsWith(below + "/", StringComparison.Ordinal))];
    }

    static Dictionary<string, string> Paths => paths ??= List();

    static Dictionary<string, string> List()
    {
        var listed = new Dictionary<string, string>();
        if (!Directory.Exists(folder))
            return listed;

        foreach (var path in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var name = Path.ChangeExtension(Path.GetRelativePath(folder, path), null).Replace('\\', '/');
            listed.TryAdd(name, path);
        }
        return listed;
    }

    static string? Find(string name)
    {
        lock (gate)
        {
            if (Paths.TryGetValue(name, out var path))
                return path;
            if (!missed.Add(name))
                return null;
        }

        Log.Warning($"There is no '{name}' in {folder}"); // once for each name: some are asked for in every frame
        return null;
    }
}
