/*
 * Gives a scene object and all below it one layer, parent before children, builds its path by
 * climbing through its parents, and resets its placement.
 */
using System.Numerics;

namespace Cellora;

[Guarded(GuardFamily.Utility)]
static class TransformExtension
{
    public static void ChangeLayersRecursively(this SceneObject trans, int layer)
    {
        trans.Layer = layer;
        foreach (var child in trans.Children)
            child.ChangeLayersRecursively(layer);
    }

    /// <summary>
    /// The name is looked up once for the whole tree; any but "Default" and "UI" gives it -1.
    /// </summary>
    public static void ChangeLayersRecursively(this SceneObject trans, string name) =>
        trans.ChangeLayersRecursively(Layers.NameToLayer(name));

    /// <summary>The names from the top of its scene down to it: "Root/Child/Leaf".</summary>
    public static string? GetFullName(this SceneObject trans) =>
        trans.Parent is { } parent && !Scenes.Loaded.Contains(parent) ? $"{parent.GetFullName()}/{trans.Name}" : trans.Name;

    public static void SetDefault(this SceneObject trans) =>
        (trans.Position, trans.ScaleXY, trans.Rotation, trans.Tilt) = (Vector3.Zero, Vector2.One, 0, Vector2.Zero);
}
