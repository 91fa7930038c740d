using Mono.Cecil;

namespace Cellora.Guarding;

/// <summary>What the attributes on an operation and on its class ask of the guard.</summary>
sealed class GuardMark
{
    const string Guarded = "Cellora.GuardedAttribute";
    const string Excluded = "Cellora.NonTryCatchableAttribute";

    /// <summary>Where the guard's own types can be found.</summary>
    public TypeReference Attribute { get; }

    /// <summary>A value of the game's <c>GuardFamily</c>: how failures and slow calls are logged.</summary>
    public int Family { get; }

    /// <summary>The result after a failure, when the usual one would be mistaken for a success.</summary>
    public object? Failure { get; }

    GuardMark(CustomAttribute nearest, CustomAttribute? onClass)
    {
        Attribute = nearest.AttributeType;
        Family = FamilyOf(nearest) ?? FamilyOf(onClass) ?? 0;
        Failure = nearest.Properties.Where(p => p.Name == "Failure").Select(p => Unbox(p.Argument)).FirstOrDefault();
    }

    /// <summary>The mark that holds for this method, or nothing when it runs without the guard.</summary>
    public static GuardMark? Of(MethodDefinition method)
    {
        var onMethod = Find(method, Guarded);
        var onClass = FindOnClass(method.DeclaringType);
        var nearest = onMethod ?? onClass;
        if (nearest == null || Find(method, Excluded) != null)
            return null;
        return Suits(method) && Simple.CanFail(method) ? new GuardMark(nearest, onClass) : null;
    }

    /// <summary>
    /// Constructors must fail loudly, a routine's steps are watched by the frame loop, lambdas and local
    /// functions run inside an operation, and a returned reference has no substitute.
    /// </summary>
    static bool Suits(MethodDefinition method) =>
        method.HasBody && !method.IsConstructor && !method.ReturnType.IsByReference
        && Find(method, "System.Runtime.CompilerServices.CompilerGeneratedAttribute") == null
        && Find(method, "System.Runtime.CompilerServices.IteratorStateMachineAttribute") == null
        && Find(method, "System.Runtime.CompilerServices.AsyncIteratorStateMachineAttribute") == null;

    /// <summary>
    /// The attribute of the class, or of the one around it. The compiler's own classes are not operations.
    /// </summary>
    static CustomAttribute? FindOnClass(TypeDefinition? type)
    {
        for (; type != null; type = type.DeclaringType)
        {
            if (Find(type, "System.Runtime.CompilerServices.CompilerGeneratedAttribute") != null)
                return null;
            if (Find(type, Guarded) is { } mark)
                return mark;
        }
        return null;
    }

    static int? FamilyOf(CustomAttribute? mark) =>
        mark is { HasConstructorArguments: true } ? (int)mark.ConstructorArguments[0].Value : null;

    static object Unbox(CustomAttributeArgument argument) =>
        argument.Value is CustomAttributeArgument inner ? Unbox(inner) : argument.Value;

    // A mark on a property holds for what its accessors do.
    static CustomAttribute? Find(MethodDefinition method, string name)
    {
        if (Find((ICustomAttributeProvider)method, name) is { } mark)
            return mark;
        if (!method.IsGetter && !method.IsSetter)
            return null;
        return Find(method.DeclaringType.Properties.Single(p => p.GetMethod == method || p.SetMethod == method), name);
    }

    static CustomAttribute? Find(ICustomAttributeProvider target, string name) =>
        target.HasCustomAttributes ? target.CustomAttributes.FirstOrDefault(a => a.AttributeType.FullName == name) : null;
}
