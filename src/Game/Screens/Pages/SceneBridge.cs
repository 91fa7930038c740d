namespace Cellora;

/// <summary>
/// The game's way to another screen: pages go to the <see cref="PageManager"/>, other names to <see cref="Scene"/>.
/// </summary>
static class SceneBridge
{
    static AdTransition? adFade;
    static AdTransition? adHexagon;
    static IPageTransition? innerCurrent;
    static bool isLeavingScene;

    static SceneBridge() => App.Resetting += () => (adFade, adHexagon, innerCurrent, isLeavingScene) = (null, null, null, false);

    public static bool IsChanging => Scene.IsSceneChanging || PageManager.IsChanging || isLeavingScene;

    public static string? CurrentSceneName() => PageManager.CurrentPage?.GetName() ?? Scene.CurrentScene()?.Name;

    /// <summary>
    /// Ends when the page is in full sight. An offer that came any sooner would be cut off by the hexagon, or vanish with the old
    /// page and be there again.
    /// </summary>
    public static Task Arrival() => Frames.Until(static () => !IsChanging && !BlockPopupTransition.IsRunning);

    /// <summary>Returns at once. While a page changes, another page is not taken.</summary>
    public static void ChangeTo(string name, object? param = null)
    {
        if (PageManager.Knows(name))
        {
            ChangeToPageAsync(name, param).Forget();
            return;
        }
        if (Scene.Knows(name)) // a wrong name, which the director reports, must not cost the player the page
            CloseCurrentPage();
        Scene.ChangeTo(name, param);
    }

    public static async Task ChangeToPageAsync(string name, object? param = null)
    {
        while (Scene.IsSceneChanging)
            await Frames.Next(); // or its scene would come up beside the page
        if (isLeavingScene)
            return;
        ApplyLegacyTransition();
        if (PageManager.CurrentPage is null && Scene.CurrentScene() is { Active: true })
            await CoverLegacyScene();
        DeactivateLegacyScene();
        PageManager.Change(name, param);
    }

    /// <summary>Leaves the page without a transition.</summary>
    public static void CloseCurrentPage()
    {
        if (PageManager.CurrentPage is not { } page)
            return;
        PageManager.Clear();
        page.Hide();
        RemoveEscapeListener(page);
    }

    public static void DeactivateLegacyScene()
    {
        if (Scene.CurrentScene() is not { Active: true } scene)
            return;
        scene.Send(nameof(IGameScene.OnLeaveScene));
        scene.Active = false;
    }

    public static void RemoveEscapeListener(IPageHandler page) => EscapeButtonHandler.Instance.RemoveListener(page);

    /// <summary>Pages follow <see cref="Scene.TransitionName"/>: "Fade" fades, everything else is the hexagon.</summary>
    public static void ApplyLegacyTransition()
    {
        var chosen = Scene.TransitionName == "Fade"
            ? adFade ??= new(new MirrinFadeTransition())
            : adHexagon ??= new(new HexagonPageTransition());
        (PageManager.Transition, innerCurrent) = (chosen, chosen.InternalTransition);
    }

    [Guarded]
    static async Task CoverLegacyScene()
    {
        using var held = new ChangeLock();
        isLeavingScene = true;
        try { await innerCurrent!.TransitionOut(null); }
        finally { isLeavingScene = false; }
    }
}
