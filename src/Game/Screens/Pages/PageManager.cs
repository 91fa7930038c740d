namespace Cellora;

/// <summary>
/// Shows one page at a time. The game changes pages through <see cref="SceneBridge"/>, which picks the transition.
/// </summary>
[Guarded(GuardFamily.Utility)]
static class PageManager
{
    static readonly Dictionary<string, IPageHandler> pages = [];

    /// <summary>Stands for the running change, which gives up when it finds something else here after a wait.</summary>
    static ChangeLock? change;

    static PageManager() => App.Resetting += () =>
    {
        pages.Clear();
        (Transition, CurrentPage, change) = (null, null, null);
    };

    public static IPageTransition? Transition { get; set; }

    public static bool IsChanging => change is not null;

    public static IPageHandler? CurrentPage { get; private set; }

    public static int GetPageCount() => pages.Count;

    /// <summary>The page is there, or can be built.</summary>
    public static bool Knows(string name) => pages.ContainsKey(name) || ScreenTemplates.Has<IPageHandler>(name);

    public static void Add(string pageName, IPageHandler page) => pages.Add(pageName, page);

    public static void Remove(string pageName) => pages.Remove(pageName);

    /// <summary>Does nothing while another change runs.</summary>
    public static void Change(string name, object? param = null) => ChangeAsync(name, param, Transition).Forget();

    public static void ChangeImmediate(string name, object? param = null) => ChangeAsync(name, param, null).Forget();

    /// <summary>Lets the current page leave and ends a running change. Hiding the page is the caller's business.</summary>
    public static void Clear()
    {
        if (CurrentPage is { } page)
        {
            InvokeOnWillLeave(page);
            InvokeOnDidLeave(page);
        }
        (CurrentPage, change) = (null, null);
    }

    /// <summary>Forgets the pages that went with their scene.</summary>
    public static void RemoveDestroyed()
    {
        foreach (var (name, page) in pages)
            if (!IsAlive(page))
                pages.Remove(name);
        if (CurrentPage is null || IsAlive(CurrentPage))
            return;
        Scenes.Find<EscapeButtonHandler>()?.RemoveListener(CurrentPage); // at the game's end there is none any more
        (CurrentPage, change) = (null, null);
    }

    static async Task ChangeAsync(string name, object? param, IPageTransition? transition)
    {
        if (IsChanging || Find(name) is not { } next)
            return;

        using var mine = change = new ChangeLock();
        try
        {
            if (CurrentPage is { } former)
                await Leave(former, transition, mine);
            if (change == mine)
                await Enter(next, param, transition, mine);
        }
        finally
        {
            if (change == mine)
                change = null;
        }
    }

    static async Task Leave(IPageHandler page, IPageTransition? transition, ChangeLock mine)
    {
        InvokeOnWillLeave(page);
        await Cover(page, transition);
        if (change != mine)
            return;
        InvokeOnDidLeave(page);
        EscapeButtonHandler.Instance.RemoveListener(page);
        page.Hide();
    }

    static async Task Enter(IPageHandler page, object? param, IPageTransition? transition, ChangeLock mine)
    {
        CurrentPage = page;
        page.Show();
        InvokeOnWillEnter(page, param);
        await Uncover(page, transition);
        if (change != mine)
            return;
        EscapeButtonHandler.Instance.Insert(0, page); // below the popups that it may have opened by now
        InvokeOnDidEnter(page, param);
    }

    /// <summary>Asked before the current page leaves: a wrong name or a broken layout must not end in an empty window.</summary>
    static IPageHandler? Find(string name)
    {
        if (pages.TryGetValue(name, out var known) && IsAlive(known))
            return known;
        if (ScreenTemplates.Make<IPageHandler>(name, ScreenRoots.Pages) is { } made)
            return pages[name] = made;
        Debugger.Warning($"There is no page '{name}': add it with ScreenTemplates.Add in the setup of its folder.");
        return null;
    }

    // Each of these steps has a guard of its own: one that fails doesn't end the change.

    static async Task Cover(IPageHandler page, IPageTransition? transition)
    {
        if (transition is not null)
            await transition.TransitionOut(page);
    }

    static async Task Uncover(IPageHandler page, IPageTransition? transition)
    {
        if (transition is not null)
            await transition.TransitionIn(page);
    }

    static void InvokeOnWillLeave(IPageHandler page)
    {
        HandlerEvent.PublishLeaving(page);
        page.OnWillLeave();
        GameSceneEvent.PublishOnWillLeave();
    }

    static void InvokeOnDidLeave(IPageHandler page)
    {
        page.OnDidLeave();
        GameSceneEvent.PublishOnDidLeave();
    }

    static void InvokeOnWillEnter(IPageHandler page, object? param)
    {
        page.OnWillEnter(param);
        GameSceneEvent.PublishOnWillEnter();
        HandlerEvent.PublishEntered(page);
    }

    static void InvokeOnDidEnter(IPageHandler page, object? param)
    {
        page.OnDidEnter(param);
        GameSceneEvent.PublishOnDidEnter();
    }
}
