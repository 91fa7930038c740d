namespace Cellora;

/// <summary>Takes popups from the pools and gives them back. Their templates carry a <see cref="Recycler"/>.</summary>
[Guarded(GuardFamily.Utility)]
sealed class PopupPoolPolicy : IPopupMemoryPolicy
{
    readonly Dictionary<string, SceneObject> popupInstances = [];

    public Task<IPopupHandler?> LoadPopup(string popupName) => Task.FromResult(Take(popupName));

    public bool DestroyPopup(string popupName)
    {
        if (!popupInstances.Remove(popupName, out var popup))
            return false;
        Pool.AbandonImmediate(popup);
        return true;
    }

    IPopupHandler? Take(string popupName)
    {
        if (!popupInstances.TryGetValue(popupName, out var popup) || !IsAlive(popup))
        {
            popup = popupInstances[popupName] = Pool.GetItem(popupName);
            popup.Active = false; // the pool gives it out ready for use, and it would count as open already
        }
        return popup.FindComponent<IPopupHandler>();
    }
}
