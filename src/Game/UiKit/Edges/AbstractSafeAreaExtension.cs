namespace Cellora;

/// <summary>Changes the area that the <see cref="ExtensibleSafeArea"/> beside it keeps to.</summary>
abstract class AbstractSafeAreaExtension : Component
{
    /// <summary>Asked in each frame: true has the area worked out again.</summary>
    public virtual bool NeedUpdate() => false;

    public virtual void ChangeSafeAreaInPixel(ref Rect area) { }

    /// <summary>The whole screen goes from (0, 0) to (1, 1).</summary>
    public virtual void ChangeSafeAreaInRatio(ref Rect area) { }
}
