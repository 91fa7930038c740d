namespace Cellora;

/// <summary>A popup that hides only its canvases, so that its own hooks and routines go on while it is closed.</summary>
abstract class CanvasPopupHandler : PopupHandler
{
    List<Canvas> canvases = [];

    protected override void OnCreated() => canvases = Owner.FindAllBelow<Canvas>();

    public override void Show()
    {
        base.Show();
        canvases.ForEach(static canvas => canvas.Active = true);
    }

    public override void Hide() => canvases.ForEach(static canvas => canvas.Active = false);

    public override bool IsActivePopup() => IsActive && canvases is [{ Active: true }, ..];
}
