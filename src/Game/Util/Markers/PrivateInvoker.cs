/*
 * Finds a non-public method by reflection and invokes it with the given arguments. The instance
 * and static entry points differ in the binding flags and the target they pass; both go through
 * one lookup, which throws when nothing matches.
 */
using System.Reflection;

namespace Cellora;

/// <summary>Calls the methods that are marked with <see cref="UnitTestableAttribute"/>, and no others.</summary>
static class PrivateInvoker
{
    [Guarded(GuardFamily.Utility)]
    public static object? Invoke(object targetInstance, string identifier, params object?[] parameters) =>
        GetMethodByIdentifier(targetInstance.GetType(), identifier, isStatic: false).Invoke(targetInstance, parameters);

    [Guarded(GuardFamily.Utility)]
    public static object? InvokeStatic(Type targetType, string identifier, params object?[] parameters) =>
        GetMethodByIdentifier(targetType, identifier, isStatic: true).Invoke(null, parameters);

    public static object? InvokeStatic<T>(string identifier, params object?[] parameters) =>
        InvokeStatic(typeof(T), identifier, parameters);

    /// <summary>
    /// An identifier in the mark replaces the method's own name, which then no longer finds it.
    /// Private methods of a base class aren't among those searched. Of several matches the first
    /// that reflection lists is taken, without a look at the arguments.
    /// </summary>
    static MethodInfo GetMethodByIdentifier(Type targetType, string identifier, bool isStatic) =>
        Array.Find(
            targetType.GetMethods(BindingFlags.NonPublic | (isStatic ? BindingFlags.Static : BindingFlags.Instance)),
            method => method.GetCustomAttribute<UnitTestableAttribute>() is { } mark
                && (mark.Identifier ?? method.Name) == identifier)
        ?? throw new MissingMethodException(
            $"{(isStatic ? "Static method" : "Method")} with identifier '{identifier}' not found in {targetType.Name}.");
}
