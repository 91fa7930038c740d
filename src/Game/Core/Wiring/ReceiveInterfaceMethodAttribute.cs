namespace Cellora;

/// <summary>On a static method with one parameter, which is called with each implementation of that type.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class ReceiveInterfaceMethodAttribute(params ReceiveInterfaceLoadType[] loadTypes) : AbstractReceiveInterfaceAttribute(loadTypes);
