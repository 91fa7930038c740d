using System.Collections;

namespace Cellora;

/// <summary>Walks what is only known to be an object.</summary>
[Guarded(GuardFamily.Platform)]
static class AotSafe
{
    /// <summary>An element of another type ends the walk, as a failure does.</summary>
    public static void ForEach<T>(object? enumerable, Action<T> action)
    {
        foreach (T element in (IEnumerable?)enumerable ?? Array.Empty<T>())
            action(element);
    }
}
