namespace Cellora.Quests;

/// <summary>
/// One look of a <see cref="SeasonStateSwitcher"/>: an object of the layout, or a template that is built at first need.
/// </summary>
sealed class SeasonState
{
    /// <summary>A part of the season's name, such as "christmas".</summary>
    public string SeasonKeyword = "";
    public SceneObject? TargetObject;

    /// <summary>The template's name. It goes before the object.</summary>
    public string ResourcePrefabPath = "";
    public SceneObject? SpawnedInstance;

    public bool HasTemplate => ResourcePrefabPath.Length > 0;

    /// <summary>What shows this look. Nothing while its template is not built.</summary>
    public SceneObject? Look => (HasTemplate ? SpawnedInstance : TargetObject) is { } look && IsAlive(look) ? look : null;

    public IEnumerable<SceneObject> Objects =>
        new[] { TargetObject, SpawnedInstance }.OfType<SceneObject>().Where(static one => IsAlive(one));
}
