/*
 * Small helpers around library calls; the vector setters and Copy return a new value, while
 * SetForEach changes the array it is given.
 */
using System.Numerics;

namespace Cellora;

/// <summary>Short forms for arrays, vectors and texts.</summary>
[Guarded]
static class CBUtility
{
    public static readonly Color ACTIVE_COLOR = new(1, 1, 1, 1);
    public static readonly Color DEACTIVE_COLOR = new(0.5f, 0.5f, 0.5f, 1);

    /// <summary>
    /// A null among args adds nothing.
    /// </summary>
    public static string Append(string str, params object?[] args) => str + string.Concat(args);

    public static Vector2 SetX(Vector2 v, float x) => v with { X = x };

    public static Vector2 SetY(Vector2 v, float y) => v with { Y = y };

    /// <summary>
    /// The copy is shallow: elements of a reference type are shared with src.
    /// </summary>
    public static T[,] Copy<T>(T[,] src) => (T[,])src.Clone();

    /// <summary>Looks for this very object; an equal one doesn't count.</summary>
    public static bool ContainsInArray<T>(T[] arr, T toCompare) where T : class =>
        Array.Exists(arr, element => ReferenceEquals(element, toCompare));

    /// <summary>
    /// Equality here is CompareTo giving 0, not Equals; a null array contains nothing.
    /// </summary>
    public static bool Contains<T>(T item, params T[]? toCompareArray) where T : IComparable<T> =>
        Array.Exists(toCompareArray ?? [], element => item.CompareTo(element) == 0);

    public static void SetForEach<T>(T[] array, T setValue) => Array.Fill(array, setValue);
}
