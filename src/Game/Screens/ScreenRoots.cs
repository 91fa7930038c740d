namespace Cellora;

/// <summary>
/// The objects at the top of the current scene under which its screens stand. Each is made when first asked for.
/// </summary>
static class ScreenRoots
{
    public static SceneObject Pages => Find<PageParent>("3.GameScene");

    public static SceneObject Popups => Find<PopupParent>("4.PopupWnd");

    public static SceneObject Overlays => Find<OverlayParent>("5.UIOverlay", static () => new() { ClearsPopups = false });

    /// <summary>
    /// A scene that shows pages calls this when it is created: it begins without the popups of the scene before.
    /// </summary>
    public static void Open()
    {
        PopupManager.Clear();
        _ = (Pages, Popups, Overlays);
    }

    static SceneObject Find<T>(string name, Func<T>? make = null) where T : Component, new() =>
        Scenes.Current.FindBelow<T>()?.Owner ?? Scenes.Add(new SceneObject(name) { make?.Invoke() ?? new T() });
}
