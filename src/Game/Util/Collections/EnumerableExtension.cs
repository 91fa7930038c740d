/*
 * Random picks, subset tests and endless repetition for sequences. The picks draw from the shared
 * Chance.Source and let Filled reject null or empty input, while PickRandomOrDefault checks
 * beforehand and gives the default instead. The repeating methods are lazy and rest on
 * RepeatWhile. Several methods walk their source more than once, so a source must be able to start
 * over and give the same elements again.
 */
namespace Cellora;

static class EnumerableExtension
{
    /// <summary>Unlike .NET's it takes no missing element for an empty text.</summary>
    [Guarded(GuardFamily.Utility)]
    public static string? Join<T>(this IEnumerable<T> arr, string separator) =>
        string.Join(separator, arr.Select(static item => item!.ToString()));

    public static string? Join<T>(this IEnumerable<T> arr, char separator) => arr.Join(separator.ToString());

    [Guarded(GuardFamily.Utility)]
    public static T? PickRandom<T>(this IEnumerable<T>? arr)
    {
        // Filled, Count and ElementAt may each walk the sequence. Next leaves out its upper bound,
        // so three elements give an index from 0 to 2.
        var items = Filled(arr);
        return items.ElementAt(Chance.Source.Next(items.Count()));
    }

    public static T? PickRandomOrDefault<T>(this IEnumerable<T>? arr) => arr?.Any() == true ? arr.PickRandom() : default;

    /// <summary>Up to this many different places of the sequence, in random order.</summary>
    public static IEnumerable<T> PickRandom<T>(this IEnumerable<T>? arr, int count) => Filled(arr).Shuffle(Chance.Source).Take(count);

    /// <summary>
    /// Only presence counts, not how often: [1, 2] contains the range [1, 1]. An empty range is
    /// contained in anything.
    /// </summary>
    [Guarded(GuardFamily.Utility)]
    public static bool ContainsRange<T>(this IEnumerable<T> target, IEnumerable<T> other) =>
        other.All(item => target.Contains(item));

    public static bool IsSubsetOf<T>(this IEnumerable<T> target, IEnumerable<T> other) => other.ContainsRange(target);

    /// <summary>
    /// With elements it doesn't end by itself, so the caller must stop, for instance with Take.
    /// </summary>
    public static IEnumerable<T> RepeatInfinitely<T>(this IEnumerable<T> target) => target.RepeatWhile(() => true);

    /// <summary>
    /// Here a true answer ends the walk, the reverse of RepeatWhile.
    /// </summary>
    public static IEnumerable<T> RepeatUntil<T>(this IEnumerable<T> target, Func<bool> continueValidator) =>
        target.RepeatWhile(() => !continueValidator());

    /// <summary>Walks the elements over and over, and asks before each of them.</summary>
    public static IEnumerable<T> RepeatWhile<T>(this IEnumerable<T> target, Func<bool> continueValidator)
    {
        // An empty source ends at once; without this test the loop would spin without yielding or
        // asking.
        while (target.Any())
            foreach (var item in target)
            {
                if (!continueValidator())
                    yield break;
                yield return item;
            }
    }

    /// <summary>
    /// A null action still walks the source, so a lazy one does its work.
    /// </summary>
    [Guarded(GuardFamily.Utility)]
    public static void ForEach<T>(this IEnumerable<T> source, Action<T>? action)
    {
        foreach (var item in source)
            action?.Invoke(item);
    }

    static IEnumerable<T> Filled<T>(IEnumerable<T>? arr) =>
        arr?.Any() == true ? arr : throw new InvalidOperationException("The list is null or has no elements.");
}
