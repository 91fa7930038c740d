/*
 * Feeds the base class's hold timer for as long as Key.Mouse1 is down.
 */
namespace Cellora.Tools;

sealed class RightClickGestureDetector : BaseGestureDetector
{
    protected override bool HasGestureInput() => Input.IsHeld(Key.Mouse1);
}
