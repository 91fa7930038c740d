using System.Reflection;
using System.Runtime.CompilerServices;

namespace Cellora;

static class RandomExtension
{
    const BindingFlags OwnFields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>A generator that will draw the same numbers, on its own.</summary>
    [Guarded(GuardFamily.Utility)]
    public static Random? DeepClone(this Random source)
    {
        ArgumentNullException.ThrowIfNull(source);
        return (Random?)Copy(source, new(ReferenceEqualityComparer.Instance));
    }

    /// <summary>A generator offers no way to its state, so it is copied field by field, whatever they are called.</summary>
    static object? Copy(object? source, Dictionary<object, object> copies)
    {
        if (source is null or string or Delegate || source.GetType().IsPrimitive)
            return source;
        if (source is Array numbers)
            return numbers.Clone();
        if (copies.TryGetValue(source, out var copy))
            return copy;

        copies[source] = copy = RuntimeHelpers.GetUninitializedObject(source.GetType());
        for (var type = source.GetType(); type != null; type = type.BaseType)
            foreach (var field in type.GetFields(OwnFields))
                field.SetValue(copy, Copy(field.GetValue(source), copies));
        return copy;
    }
}
