using System.Numerics;

namespace Cellora;

/// <summary>Pins a thing in the world to a corner of the screen. Its parent stands in the middle of the camera's view.</summary>
sealed class BridgeWorldAnchor : Component
{
    public enum Corner { UpperLeft, UpperCenter, UpperRight, LowerLeft, LowerCenter, LowerRight }

    public Corner corner = Corner.UpperRight;
    public Vector2 offsetUnit;

    /// <summary>Is made to see as much as a canvas covers.</summary>
    public Camera? syncCam;

    public bool applySafeArea = true;

    public void Apply()
    {
        var half = Screen.Units / Screen.UnitsPerWorld / 2;
        if (IsAlive(syncCam) && syncCam.Size != half.Y)
            syncCam.Size = half.Y;
        var isUpper = corner < Corner.LowerLeft;
        var inset = applySafeArea ? (isUpper ? ScreenEdges.Top : ScreenEdges.Bottom) / Screen.Scale / Screen.UnitsPerWorld : 0;
        var place = new Vector2(((int)corner % 3 - 1) * half.X, isUpper ? half.Y - inset : inset - half.Y);
        Owner.Position = new(place + offsetUnit, Owner.Z);
    }

    protected override void OnEnabled() => Apply();

    protected override void OnLate() => Apply();
}
