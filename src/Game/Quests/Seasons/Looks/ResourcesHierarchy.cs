namespace Cellora.Quests;

/// <summary>One swap of a <see cref="PrefabHolder"/>, for one season.</summary>
/// <param name="guid">Of the season.</param>
/// <param name="alias">What people call the swap. An empty one is made up.</param>
/// <param name="path">Of the object from the top of its scene, to find it again when it was rebuilt.</param>
/// <param name="name">Of the object.</param>
sealed class ResourcesHierarchy(string guid, string alias = "", string path = "", string name = "")
{
    const string Letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";

    public string EventGUID => guid;

    public string Alias { get; } = alias.Length > 0 ? alias : GetUselessName();

    public string Path => path;

    public string ObjectName => name;

    /// <summary>Whether it is shown on every row of a list, or on every second one.</summary>
    public PrefabHolder.EActivationType ActivationType { get; init; }

    /// <summary>It takes its turn on the rows also while the theme is off.</summary>
    public bool ShouldIgnoreToggle { get; init; }

    public ResourceInfo Info { get; } = new();

    static string GetUselessName() => new(Chance.Source.GetItems(Letters.AsSpan(), 10));
}
