namespace Cellora.Engine;

/// <summary>One graphic of this frame, with what it has from its parents.</summary>
readonly record struct DrawEntry(Graphic Graphic, float Opacity, int Clip, bool OnCanvas, Camera? Camera)
{
    /// <summary>The camera of its canvas shows what stands on one; anything else is seen by each camera that has its layer.</summary>
    public bool IsSeenBy(Camera? camera) =>
        OnCanvas ? Camera == camera : camera is not null && (camera.Mask >> Graphic.Layer & 1) != 0;
}
