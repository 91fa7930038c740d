namespace Cellora;

/// <summary>
/// Tells a tool that edits scenes to fill the field with a component that it finds. The game doesn't read marks.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
sealed class AutoAssignComponentAttribute(bool findInChild = true) : Attribute
{
    public bool FindInChild { get; set; } = findInChild;
}
