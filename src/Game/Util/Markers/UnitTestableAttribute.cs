namespace Cellora;

/// <summary>Opens a method that isn't public to <see cref="PrivateInvoker"/>, under its own name or this one.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class UnitTestableAttribute(string? identifier = null) : Attribute
{
    public string? Identifier => identifier;
}
