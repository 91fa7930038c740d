using System.Collections.Concurrent;
using System.Reflection;

namespace Cellora.Engine;

/// <summary>Which hooks a class really has, so that a frame visits only components with something to do.</summary>
sealed record HookKinds(bool Frame, bool Late)
{
    [OutlivesReset]
    static readonly ConcurrentDictionary<Type, HookKinds> known = new();

    public static HookKinds Of(Component component) =>
        known.GetOrAdd(component.GetType(), static type => new(Has(type, nameof(Component.OnFrame)), Has(type, nameof(Component.OnLate))));

    static bool Has(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public)!.DeclaringType != typeof(Component);
}
