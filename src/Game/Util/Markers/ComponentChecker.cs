namespace Cellora;

/// <summary>Points whoever works on the scene to another component.</summary>
sealed class ComponentChecker : Component
{
    public Component? targetComponent { get; set; }
}
