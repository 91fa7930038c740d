/*
 * Finds the element before or after a given one. The public methods go through HasNext or
 * HasPrevious and differ in what happens at the end of the list: they throw, give the default or
 * wrap round. An item that isn't in the list throws in all of them, the OrDefault ones included.
 */
namespace Cellora;

/// <summary>The neighbours of an element, which must be in the list.</summary>
[Guarded(GuardFamily.Utility)]
static class ListExtension
{
    public static T? NextOf<T>(this IList<T> list, T item) =>
        list.HasNext(item, out var next) ? next : throw new ArgumentException("This is the last item.");

    public static T? NextOrDefault<T>(this IList<T> list, T item) =>
        list.HasNext(item, out var next) ? next : default;

    /// <summary>
    /// In [a, b, c] the item c leads to a; a single element leads to itself.
    /// </summary>
    public static T? NextOrFirst<T>(this IList<T> list, T item) =>
        list.HasNext(item, out var next) ? next : list[0];

    public static T? PrevOf<T>(this IList<T> list, T item) =>
        list.HasPrevious(item, out var previous) ? previous : throw new ArgumentException("This is the first item.");

    public static T? PrevOrDefault<T>(this IList<T> list, T item) =>
        list.HasPrevious(item, out var previous) ? previous : default;

    public static T? PrevOrLast<T>(this IList<T> list, T item) =>
        list.HasPrevious(item, out var previous) ? previous : list[^1];

    [NonTryCatchable]
    static bool HasNext<T>(this IList<T> list, T item, out T? next) => list.Has(list.PlaceOf(item) + 1, out next);

    [NonTryCatchable]
    static bool HasPrevious<T>(this IList<T> list, T item, out T? previous) => list.Has(list.PlaceOf(item) - 1, out previous);

    static bool Has<T>(this IList<T> list, int place, out T? item)
    {
        var isInside = place >= 0 && place < list.Count;
        item = isInside ? list[place] : default;
        return isInside;
    }

    /// <summary>
    /// A missing item must throw here, since -1 + 1 would pass for place 0. With duplicates the
    /// first match counts: in [1, 2, 1, 3] the next of 1 is 2.
    /// </summary>
    [NonTryCatchable]
    static int PlaceOf<T>(this IList<T> list, T item) =>
        list.IndexOf(item) is >= 0 and var place ? place : throw new ArgumentException("The item is not in the list.");
}
