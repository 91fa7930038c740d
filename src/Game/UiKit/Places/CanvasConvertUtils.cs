using System.Numerics;

namespace Cellora;

/// <summary>
/// Places on a canvas, counted as if that were only as high as its reference. To place an element, use its own FromWorld.
/// </summary>
[Guarded(GuardFamily.Utility)]
static class CanvasConvertUtils
{
    /// <summary>
    /// Where the canvas's camera, or else the main one, shows a place of the world. Unchanged when there is none.
    /// </summary>
    public static Vector3 ConvertToCanvasPosition(Vector3 worldPos, Canvas? upperParentCanvas)
    {
        if (!IsAlive(upperParentCanvas) || (upperParentCanvas.Camera ?? Camera.Main) is not { } camera)
        {
            Log.Error($"{nameof(ConvertToCanvasPosition)}: the {(IsAlive(upperParentCanvas) ? "camera" : "canvas")} is null");
            return worldPos;
        }
        var local = upperParentCanvas.FromScreen(camera.WorldToScreen(worldPos.AsVector2()));
        return AdjustCanvasPositionToRealCanvasSize(upperParentCanvas, new(local, 0));
    }

    public static Vector3 AdjustCanvasPositionToRealCanvasSize(Element rectTransform, Vector3 uiPos) =>
        GetCanvasRealSizeRatio(rectTransform).Y is > 0 and var ratio ? uiPos / ratio : Vector3.Zero;

    /// <summary>How much wider and higher than its reference the canvas around an element is.</summary>
    public static Vector2 GetCanvasRealSizeRatio(Element rectTransform) =>
        GetHighestComponentInHierarchy<Canvas>(rectTransform) is { } canvas
            ? canvas.Size / canvas.Reference
            : throw new InvalidOperationException($"{rectTransform} stands on no canvas.");

    /// <summary>The outermost one around an object. Those beside it don't count: all screens share one root.</summary>
    public static T? GetHighestComponentInHierarchy<T>(SceneObject transform) where T : class =>
        (transform.Parent is { } above ? GetHighestComponentInHierarchy<T>(above) : null) ?? transform.FindComponent<T>();
}
