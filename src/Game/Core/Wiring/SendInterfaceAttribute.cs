namespace Cellora;

/// <summary>States that the start makes one of this class for each receiver of that type.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
sealed class SendInterfaceAttribute(Type desiredType, int order = 0) : Attribute
{
    public Type DesiredType => desiredType;

    public int Order => order;
}
