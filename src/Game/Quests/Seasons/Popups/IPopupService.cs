namespace Cellora.Quests;

/// <summary>How the popups that a season's look brings along reach the game's screens.</summary>
interface IPopupService
{
    /// <summary>Makes the popups at and below an object known by their names.</summary>
    void RegisterPopupsIn(SceneObject? root, bool replaceExisting);

    /// <summary>Hides them until somebody opens them.</summary>
    void DeactivatePopupsIn(SceneObject? root);

    /// <summary>Queues it, and tells whether the popup manager has taken it.</summary>
    bool TryShowPopupByName(string popupName);

    void Remove(string popupName);
}
