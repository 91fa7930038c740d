namespace Cellora;

/// <summary>
/// States that the start hands implementations to this member. Who they are is said by their own <see cref="SendInterfaceAttribute"/>;
/// the setups of the folders do it by hand, and a test compares them with the marks.
/// </summary>
abstract class AbstractReceiveInterfaceAttribute(ReceiveInterfaceLoadType[] loadTypes) : Attribute
{
    /// <summary>The phases in which it receives.</summary>
    public IReadOnlyList<ReceiveInterfaceLoadType> LoadTypes => loadTypes;
}
