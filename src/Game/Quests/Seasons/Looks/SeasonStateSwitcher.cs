namespace Cellora.Quests;

/// <summary>Shows every look whose keyword fits the running season, and the default look when none does.</summary>
sealed class SeasonStateSwitcher : SeasonUIBase
{
    /// <summary>From the camera to a look's canvas: behind the page's own.</summary>
    const float PlaneDistance = 100;

    /// <summary>For what works and doesn't merely decorate, such as an offer's button: it stays when the theme is off.</summary>
    public bool ignoreThemeToggle;

    /// <summary>For the season's shop button: the default look comes back once nothing is left to buy.</summary>
    public bool hideIfAllPurchased;
    public List<SeasonState> SeasonStates = [];

    public SeasonState Default { get; } = new();

    IEnumerable<SceneObject> AllObjects => SeasonStates.Prepend(Default).SelectMany(static state => state.Objects);

    public SceneObject? GetActiveObject() => AllObjects.FirstOrDefault(static look => look.ActiveInTree);

    public override void ApplySeason(SeasonEventData? currentEvent)
    {
        if (IsAlreadyApplied(currentEvent))
            return;
        foreach (var look in AllObjects.ToArray())
            look.Active = false;
        var isMatched = false;
        foreach (var state in Matching(currentEvent))
            isMatched |= Activate(state);
        if (!isMatched)
            Activate(Default);
    }

    /// <summary>Looks that are right already are left alone, so that a purchase doesn't restart their animations.</summary>
    public bool IsAlreadyApplied(SeasonEventData? currentEvent)
    {
        var wanted = Matching(currentEvent).Where(static state => state.HasTemplate || state.Look is not null)
            .DefaultIfEmpty(Default).ToList();
        return !wanted.Exists(static state => state is { HasTemplate: true, Look: null })
            && AllObjects.All(look => MatchesExpectedActive(look, wanted.Exists(state => state.Look == look)));
    }

    /// <summary>A popup that is wanted stays hidden until somebody opens it.</summary>
    static bool MatchesExpectedActive(SceneObject look, bool expectedOn) =>
        look.Active == expectedOn || expectedOn && look.FindComponent<PopupHandler>() is not null;

    IEnumerable<SeasonState> Matching(SeasonEventData? season) =>
        season is not null && Seasons.IsEventSeason && (ignoreThemeToggle || Seasons.IsToggleOn)
        && (!hideIfAllPurchased || Seasons.ShouldShowSeasonButton())
            ? SeasonStates.Where(state => season.Matches(state.SeasonKeyword))
            : [];

    /// <summary>False when there is nothing to show.</summary>
    bool Activate(SeasonState state)
    {
        if (state is { HasTemplate: true, Look: null })
            state.SpawnedInstance = Spawn(state);
        if (state.Look is not { } look)
            return false;
        if (state.HasTemplate)
            ActivateSpawnedInstance(look);
        else
            look.Active = true;
        return true;
    }

    SceneObject? Spawn(SeasonState state)
    {
        var path = state.ResourcePrefabPath.Trim();
        if (!Templates.Has(path) || Templates.Make(path) is not { } made)
        {
            Log.Error($"[SeasonStateSwitcher] There is no template '{path}' (written as '{state.ResourcePrefabPath}').");
            return null;
        }
        made.Active = false;
        Owner.Add(made);
        SeasonEventServices.Popup.RegisterPopupsIn(made, replaceExisting: state != Default);
        return made;
    }

    static void ActivateSpawnedInstance(SceneObject instance)
    {
        NormalizeSpawnedCanvases(instance);
        instance.Active = true;
        SeasonEventServices.Popup.DeactivatePopupsIn(instance);
    }

    /// <summary>A popup's canvas gets no camera, or it would lie below the page.</summary>
    static void NormalizeSpawnedCanvases(SceneObject root)
    {
        foreach (var canvas in root.FindAllBelow<Canvas>())
            if (Camera.Main is { } camera && canvas.Parent?.FindAbove<Canvas>() is null
                && canvas.FindAbove<PopupHandler>() is null)
                (canvas.Camera, canvas.Z) = (camera, PlaneDistance);
    }
}
