namespace Cellora;

/// <summary>A popup that hides only its canvases, so that its own hooks and routines go on while it is closed.</summary>
abstract class CanvasPopupHandler : PopupHandler
{
    /// <summary>Found at the first use: a <see cref="PopupParent"/> hides the popup before that has come to life.</summary>
    List<Canvas> Canvases => field ??= Owner.FindAllBelow<Canvas>();

    public override void Show()
    {
        base.Show();
        Canvases.ForEach(static canvas => canvas.Active = true);
    }

    public override void Hide() => Canvases.ForEach(static canvas => canvas.Active = false);

    public override bool IsActivePopup() => IsActive && Canvases is [{ Active: true }, ..];
}
