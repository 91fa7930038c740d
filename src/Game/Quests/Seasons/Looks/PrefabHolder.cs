namespace Cellora.Quests;

/// <summary>
/// Swaps pictures and texts of a layout for the season's, once, when the layout comes to life. Nothing swaps them back.
/// </summary>
sealed class PrefabHolder : Component, ISeasonHolder
{
    public List<ResourcesHierarchy> Hierarchy = [];

    public enum EActivationType { ALWAYS, ODD_STEP, EVEN_STEP }

    /// <summary>Runs after the swaps, and not at all without a season's theme.</summary>
    public Action? ApplyCallback { get; set; }

    public string Hash => Owner.Name;

    /// <summary>Its object and all below it, hidden or not.</summary>
    public List<SceneObject> Children => Owner.FindAllBelow<SceneObject>();

    static SeasonEventManager Seasons => SeasonEventManager.Instance;

    public void Apply()
    {
        if (Seasons.ThemedEvent is null)
            return;
        foreach (var swap in SwapsOfSeason())
            swap.Info.SetResourceByData();
        ApplyCallback?.Invoke();
    }

    /// <summary>
    /// Lets the rows of a list take turns with two decorations: they share one flag, which each decorated row turns.
    /// </summary>
    public void ApplyActivationType(ref bool isOn)
    {
        var isDecorated = false;
        foreach (var swap in SwapsOfSeason())
            if (swap is { ActivationType: not EActivationType.ALWAYS, Info.Self: { } decoration } && IsAlive(decoration)
                && (Seasons.IsToggleOn || swap.ShouldIgnoreToggle))
                (decoration.Active, isDecorated) = (swap.ActivationType == EActivationType.ODD_STEP == isOn, true);
        isOn ^= isDecorated;
    }

    protected override void OnCreated() => Apply();

    List<ResourcesHierarchy> SwapsOfSeason() => Hierarchy.FindAll(static swap => swap.EventGUID == Seasons.CurrentEvent?.GUID);
}
