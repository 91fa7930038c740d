namespace Cellora;

/// <summary>
/// The operation, or every operation of the class, runs inside the guard: a failure is logged once and the caller goes on with a
/// defined result; a call of more than ten seconds is reported. The build weaves the guard in (see src/Guarding).
/// </summary>
/// <remarks>
/// After a failure numbers are <see cref="R7NConstants.Fail"/>, everything else is empty, and a task has ended. Constructors,
/// routines, lambdas and plain readers of a field stay as they are.
/// </remarks>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Method | AttributeTargets.Property, Inherited = false)]
sealed class GuardedAttribute : Attribute
{
    /// <summary>On a class: game code. On a member: the family of its class.</summary>
    public GuardedAttribute() { }

    public GuardedAttribute(GuardFamily family) => Family = family;

    public GuardFamily Family { get; }

    /// <summary>The result after a failure, where the usual one would be mistaken for a success.</summary>
    public object? Failure { get; set; }
}
