namespace Cellora;

[Guarded(GuardFamily.Utility)]
static class RectTransformExtension
{
    /// <summary>What an element's rectangle covers of the world, whatever is drawn in it.</summary>
    public static Rect GetBounds(this Element rt) => rt.Rect.Transform(rt.World);
}
