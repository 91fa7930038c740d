namespace Cellora;

static class CollectionExtension
{
    /// <summary>In an order that follows from the generator's seed. Each walk draws anew.</summary>
    public static IEnumerable<T> Shuffle<T>(this IEnumerable<T> collection, Random random) =>
        collection.OrderBy(_ => random.Next());

    public static bool IsEmpty<T>(this IEnumerable<T> collection) => !collection.Any();

    /// <summary>Without the elements equal to this one; the others stay, repeated ones too.</summary>
    public static IEnumerable<T> Except<T>(this IEnumerable<T> collection, T item) =>
        collection.Where(other => !EqualityComparer<T>.Default.Equals(other, item));

    public static IEnumerable<T> Reversed<T>(this IEnumerable<T> source) => source.Reverse();

    /// <summary>Every order of the elements, beginning with the present one.</summary>
    public static IEnumerable<IEnumerable<T>> GetPermutations<T>(this IEnumerable<T> source) =>
        GetPermutations(source.ToArray(), 0);

    static IEnumerable<T[]> GetPermutations<T>(T[] collection, int start)
    {
        if (start == collection.Length - 1)
            yield return [.. collection];
        else
            for (var i = start; i < collection.Length; i++)
            {
                Swap(collection, start, i);
                foreach (var permutation in GetPermutations(collection, start + 1))
                    yield return permutation;
                Swap(collection, start, i);
            }
    }

    static void Swap<T>(T[] collection, int index1, int index2) =>
        (collection[index1], collection[index2]) = (collection[index2], collection[index1]);
}
