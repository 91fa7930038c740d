namespace Cellora;

/// <summary>A notice above pages and popups. It has no place in a stack, takes no lock and doesn't get the back key.</summary>
abstract class OverlayHandler : ScreenHandler
{
    protected override void OnBuilt() => Owner.Lift = DrawOrder.Overlay;
}
