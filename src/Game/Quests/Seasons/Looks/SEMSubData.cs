namespace Cellora.Quests;

/// <summary>The objects of a screen that a season may change, under the names by which authors choose them.</summary>
sealed class SEMSubData : Component
{
    public List<ResourceSet> ResourceList = [];
    public List<ResourceSet> PrefabList = [];

    public string[] GetResourcePopup() => [.. ResourceList.Select(static set => set.Name)];

    public string[] GetPrefabPopup() => [.. PrefabList.Select(static set => set.Name)];

    public sealed record ResourceSet(SceneObject Target, string Name, string Description = "");
}
