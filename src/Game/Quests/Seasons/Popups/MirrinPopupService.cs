namespace Cellora.Quests;

/// <summary>Brings a season's popups to the popup manager.</summary>
sealed class MirrinPopupService : IPopupService
{
    /// <summary>Queues a popup that lies in a scene or has a template. Any other is left to the older director.</summary>
    /// <param name="popupName">Which one.</param>
    /// <param name="sender">Who speaks in the log when nobody knows it.</param>
    /// <param name="end">Comes when the popup has closed, or was dropped before its turn.</param>
    public static bool TryQueue(string popupName, string sender, out Task end)
    {
        if (EnsurePopupInManager(popupName))
        {
            end = PopupManager.QueueAsync(popupName);
            return true;
        }
        end = Task.CompletedTask;
        if (!ScreenTemplates.Has<IPopupWnd>(popupName) || !Scene.QueuePopup(popupName))
            Log.Warning($"[{sender}] Popup not registered in the current scene: showing {popupName} is put off.");
        return false;
    }

    /// <summary>Whether the popup manager can show it. One that lies in a scene is made known to it first.</summary>
    public static bool EnsurePopupInManager(string popupName)
    {
        if (Scenes.FindAll<PopupHandler>(inactive: true).Find(popup => popup.GetName() == popupName) is { } placed)
        {
            Register(placed);
            if (!PopupManager.GetOpenedPopups.Contains(placed))
                placed.Hide();
        }
        return PopupManager.Contains(popupName) || ScreenTemplates.Has<PopupHandler>(popupName);
    }

    public void RegisterPopupsIn(SceneObject? root, bool replaceExisting)
    {
        foreach (var popup in PopupsIn(root))
        {
            if (replaceExisting)
                Remove(popup.GetName());
            Register(popup);
            if (replaceExisting && popup.Owner.FindComponent<PopupCleanupHelper>() is null)
                popup.Owner.Add(new PopupCleanupHelper { PopupName = popup.GetName() });
        }
    }

    public void DeactivatePopupsIn(SceneObject? root) => PopupsIn(root).ForEach(static popup => popup.Hide());

    public bool TryShowPopupByName(string popupName) => TryQueue(popupName, "SeasonEvent", out _);

    public void Remove(string popupName) => PopupManager.Remove(popupName);

    static List<PopupHandler> PopupsIn(SceneObject? root) => root?.FindAllBelow<PopupHandler>() ?? [];

    static void Register(PopupHandler popup)
    {
        if (!PopupManager.Contains(popup.GetName()))
            PopupManager.Add(popup.GetName(), popup);
    }
}
