namespace Cellora.Quests;

/// <summary>
/// Takes its popup's name off the popup manager when the popup is destroyed, unless a newer popup has it by then.
/// </summary>
sealed class PopupCleanupHelper : Component
{
    public string PopupName = "";

    protected override void OnDestroyed()
    {
        if (PopupManager.Registered(PopupName) is Component popup && popup.Owner == Owner)
            PopupManager.Remove(PopupName);
    }
}
