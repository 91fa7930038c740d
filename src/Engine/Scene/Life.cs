using System.Diagnostics.CodeAnalysis;

namespace Cellora.Engine;

/// <summary>The one answer to "does this still exist?".</summary>
public static class Life
{
    /// <summary>
    /// False for nothing and for objects and components that were destroyed, also when they are held as an interface. Fields of a
    /// destroyed object stay readable.
    /// </summary>
    public static bool IsAlive([NotNullWhen(true)] object? thing) => thing switch
    {
        null => false,
        SceneObject scene => !scene.IsDestroyed,
        Component component => !component.IsDestroyed,
        _ => true,
    };
}
