using System.Reflection;

namespace Cellora;

/// <summary>Calls the components of an object by the name of a method, so that each answers only what it cares about.</summary>
static class Messages
{
    const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>A method without a parameter is called without the argument. A receiver that fails is logged.</summary>
    public static void Send(this SceneObject target, string message, object? argument = null, bool requireReceiver = false)
    {
        var wasHeard = false;
        foreach (var component in target.Components.ToArray())
            if (IsAlive(component) && Find(component.GetType(), message) is { } method)
            {
                wasHeard = true;
                Call(component, method, argument);
            }
        if (requireReceiver && !wasHeard)
            Log.Error($"No component of '{target.Name}' has a method {message}.");
    }

    static MethodInfo? Find(Type? type, string name) => type is null
        ? null
        : Array.Find(type.GetMethods(Declared), method => method.Name == name && method.GetParameters().Length <= 1)
            ?? Find(type.BaseType, name);

    [Guarded(GuardFamily.Platform)]
    static void Call(Component receiver, MethodInfo method, object? argument) =>
        method.Invoke(receiver, BindingFlags.DoNotWrapExceptions, null, method.GetParameters() is [] ? [] : [argument], null);
}
