namespace Cellora;

/// <summary>Hides and registers the overlays that a scene brings along, for as long as the scene lives.</summary>
sealed class OverlayParent : Component
{
    List<OverlayHandler> overlays = [];

    /// <summary>
    /// One that starts with its scene ends the popups of the scene before; one that comes later leaves them alone.
    /// </summary>
    public bool ClearsPopups { get; init; } = true;

    protected override void OnCreated()
    {
        if (ClearsPopups)
            PopupManager.Clear();
        overlays = Owner.FindAllBelow<OverlayHandler>();
        foreach (var overlay in overlays)
        {
            overlay.Hide();
            OverlayManager.Add(overlay.GetName(), overlay);
        }
    }

    protected override void OnDestroyed() => overlays.ForEach(static overlay => OverlayManager.Remove(overlay.GetName()));
}
