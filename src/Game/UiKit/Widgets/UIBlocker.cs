namespace Cellora;

/// <summary>Lies unseen below a bubble, and takes every press beside it at the moment the button goes down.</summary>
sealed class UIBlocker : Element, IPointerDown
{
    readonly Action onClick;

    public UIBlocker(Action onClick) : base("blocker") => (this.onClick, Anchor, CatchesPointer) = (onClick, Anchor.Fill, true);

    public void OnPointerDown(PointerEvent pointer) => onClick();
}
