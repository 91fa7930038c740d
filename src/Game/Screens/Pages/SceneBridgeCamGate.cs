namespace Cellora;

/// <summary>Belongs on a camera of a page, and keeps it switched off until the last popup is out of sight.</summary>
sealed class SceneBridgeCamGate : Component
{
    Camera? cam;
    Component? lastPopup;

    protected override void OnCreated() => cam = Owner.FindComponent<Camera>();

    protected override void OnLate()
    {
        if (cam is null)
            return;

        // A closing popup has left the stack already, but is still to be seen.
        if (PopupManager.CurrentPopup is Component open)
            lastPopup = open;
        else if (lastPopup is not { IsDestroyed: false, Owner.ActiveInTree: true })
            lastPopup = null;
        cam.Enabled = lastPopup is null;
    }
}
