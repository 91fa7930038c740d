namespace Cellora.Tools;

sealed class MultiTouchGestureDetector : BaseGestureDetector
{
    /// <summary>It takes more fingers than these.</summary>
    public int gestureTouchCount = 2;

    protected override bool HasGestureInput() => Input.Touches.Count > gestureTouchCount;
}
