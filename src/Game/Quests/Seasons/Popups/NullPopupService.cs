/*
 * Does nothing and answers false when asked to show a popup, so callers of
 * SeasonEventServices.Popup need no null check.
 */
namespace Cellora.Quests;

/// <summary>For seasons in a program without screens.</summary>
sealed class NullPopupService : IPopupService
{
    public void RegisterPopupsIn(SceneObject? root, bool replaceExisting) { }

    public void DeactivatePopupsIn(SceneObject? root) { }

    public bool TryShowPopupByName(string popupName) => false;

    public void Remove(string popupName) { }
}
