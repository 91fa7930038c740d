namespace Cellora;

/// <summary>Hides and registers the popups that a scene brings along, for as long as the scene lives.</summary>
sealed class PopupParent : Component
{
    List<PopupHandler> popups = [];

    protected override void OnCreated()
    {
        popups = Owner.FindAllBelow<PopupHandler>();
        foreach (var popup in popups)
        {
            popup.Hide();
            PopupManager.Add(popup.GetName(), popup);
        }
    }

    protected override void OnDestroyed() => popups.ForEach(static popup => PopupManager.Remove(popup.GetName()));
}
