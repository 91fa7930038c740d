namespace Cellora;

/// <summary>On a static property that gets one implementation of its type.</summary>
[AttributeUsage(AttributeTargets.Property)]
sealed class ReceiveInterfaceAttribute(params ReceiveInterfaceLoadType[] loadTypes) : AbstractReceiveInterfaceAttribute(loadTypes)
{
    public ReceiveInterfaceAttribute(ReceiveInterfaceAssignType assignType, params ReceiveInterfaceLoadType[] loadTypes)
        : this(loadTypes) => AssignType = assignType;

    public ReceiveInterfaceAssignType AssignType { get; set; }
}
