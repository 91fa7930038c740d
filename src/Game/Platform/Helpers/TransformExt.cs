using System.Numerics;

namespace Cellora;

/// <summary>Moves and scales an object in the space of its parent, one axis at a time.</summary>
[Guarded(GuardFamily.Platform)]
static class TransformExt
{
    // These write the position itself: the X and Y of an element count from its anchor.

    public static void SetLocalPositionX(this SceneObject tr, float x) => tr.Position = tr.Position with { X = x };

    public static void SetLocalPositionY(this SceneObject tr, float y) => tr.Position = tr.Position with { Y = y };

    public static void SetLocalPositionZ(this SceneObject tr, float z) => tr.Position = tr.Position with { Z = z };

    public static void SetLocalPositionXY(this SceneObject tr, float x, float y) => tr.Position = new(x, y, tr.Position.Z);

    public static void AddLocalPositionX(this SceneObject tr, float x) => tr.Position += new Vector3(x, 0, 0);

    public static void AddLocalPositionY(this SceneObject tr, float y) => tr.Position += new Vector3(0, y, 0);

    public static void AddLocalPositionZ(this SceneObject tr, float z) => tr.Position += new Vector3(0, 0, z);

    public static void SetLocalScaleXY(this SceneObject tr, float x, float y) => tr.ScaleXY = new(x, y);

    /// <summary>None when the path, such as "Form/title", leads nowhere or to something else.</summary>
    public static T? GetChildComponentNamed<T>(this SceneObject parent, string path) where T : class =>
        parent.Child(path)?.FindComponent<T>();
}
