namespace Cellora.Engine;

/// <summary>
/// Things that are built again and again, each registered as a builder under its name. A copy is a fresh build, so its fields are
/// set and checked by the compiler before any hook runs.
/// </summary>
public static class Templates
{
    static readonly Dictionary<string, Func<SceneObject>> builders = [];
    static readonly Dictionary<string, SceneObject> samples = [];
    static readonly HashSet<string> missing = [];

    public static IEnumerable<string> Names => builders.Keys;

    /// <summary>Throws when the name belongs to another builder.</summary>
    public static void Add(string name, Func<SceneObject> build)
    {
        if (builders.TryGetValue(name, out var known) && known != build)
            throw new ArgumentException($"There is a template '{name}' already; rename one, or call Templates.Replace.", nameof(name));
        builders[name] = build;
    }

    /// <summary>Copies that are made from now on come from this builder.</summary>
    public static void Replace(string name, Func<SceneObject> build)
    {
        builders[name] = build;
        samples.Remove(name);
    }

    public static bool Has(string name) => builders.ContainsKey(name);

    /// <summary>A new copy that is not alive yet: add it to a parent. Nothing, and one line in the log, when the name is unknown.</summary>
    public static SceneObject? Make(string name)
    {
        if (!builders.TryGetValue(name, out var build))
        {
            if (missing.Add(name))
                Log.Warning($"No template '{name}'; add it with Templates.Add.");
            return null;
        }

        var copy = build();
        copy.Name = name[(name.LastIndexOf('/') + 1)..];
        return copy;
    }

    /// <summary>A copy to look at, its sprites and fields for example. It never comes to life and is the same each time.</summary>
    public static SceneObject? Look(string name)
    {
        if (!samples.TryGetValue(name, out var sample) && Make(name) is { } made)
            samples[name] = sample = made;
        return sample;
    }

    internal static void Reset()
    {
        builders.Clear();
        samples.Clear();
        missing.Clear();
    }
}
