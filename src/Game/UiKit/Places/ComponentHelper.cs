using System.Numerics;

namespace Cellora;

/// <summary>Where an object stands when only the places of its parents count.</summary>
[Guarded]
static class ComponentHelper
{
    /// <summary>
    /// Adds up the places of an object and its parents, up to one that is left out. Turns and scales don't count.
    /// </summary>
    public static Vector3 ConvertLocalToWorldPos(SceneObject tfmTarget, Vector3 offset, SceneObject? tfmCheckToBreak = null)
    {
        var place = tfmTarget.Position + offset;
        for (var above = tfmTarget.Parent; above is not null && above != tfmCheckToBreak; above = above.Parent)
            place += above.Position;
        return place;
    }
}
