using System.Collections.Concurrent;

namespace Cellora;

/// <summary>Builds a popup from its template and destroys it after use.</summary>
/// <param name="willUseExistingParent">Its popups go with the current scene. Otherwise they outlive scenes.</param>
[Guarded(GuardFamily.Utility)]
sealed class PopupInstantiatePolicy(bool willUseExistingParent = false) : IPopupMemoryPolicy
{
    readonly ConcurrentDictionary<string, SceneObject> popupInstances = [];
    readonly SceneObject popupParent = willUseExistingParent ? ScreenRoots.Popups : Scenes.Keep(new SceneObject("Popup Parent"));

    /// <summary>Ends at once: templates are code, so there is nothing to wait for.</summary>
    public Task<IPopupHandler?> LoadPopup(string popupName) => Task.FromResult(Find(popupName) ?? Make(popupName));

    /// <summary>May be called from any thread.</summary>
    public bool DestroyPopup(string popupName)
    {
        if (string.IsNullOrEmpty(popupName))
            return false;
        if (!popupInstances.TryRemove(popupName, out var popup))
        {
            Debugger.Warning($"Mirrin.DestroyPopup popup is null : {popupName}");
            return false;
        }
        TaskManager.ExecuteOnMainThread(popup.Destroy);
        return true;
    }

    IPopupHandler? Find(string popupName) => popupInstances.GetValueOrDefault(popupName) is { IsDestroyed: false } kept
        ? kept.FindComponent<IPopupHandler>()
        : null;

    PopupHandler? Make(string popupName)
    {
        if (ScreenTemplates.Make<PopupHandler>(popupName, popupParent) is not { } popup)
        {
            Debugger.Warning($"There is no popup '{popupName}': add it with ScreenTemplates.Add in the setup of its folder.");
            return null;
        }
        popupInstances[popupName] = popup.Owner;
        return popup;
    }
}
