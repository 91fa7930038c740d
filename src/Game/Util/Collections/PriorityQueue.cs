/*
 * A binary heap in a list: the children of place i lie at 2i + 1 and 2i + 2, and no parent is less
 * than its child. Enqueue and Dequeue break this rule for a moment and restore it by swapping
 * along one path. Peek and Dequeue need at least one item. A walk goes over a sorted copy, so it
 * leaves the heap as it is.
 */
using System.Collections;

namespace Cellora;

/// <summary>Hands out the greatest item first. Equal items keep no order.</summary>
sealed class PriorityQueue<T>(IComparer<T>? comparer = null) : IEnumerable<T>
{
    readonly List<T> heap = [];
    readonly IComparer<T> order = comparer ?? Comparer<T>.Default;

    public PriorityQueue(Comparison<T> comparison) : this(Comparer<T>.Create(comparison)) { }

    public int Count => heap.Count;

    public T Peek() => heap[0];

    [Guarded(GuardFamily.Utility)]
    public void Enqueue(T data)
    {
        heap.Add(data);
        // The new item climbs until its parent is greater. Adding 8 to 9, 5, 7 swaps it with 5 and
        // gives 9, 8, 7, 5.
        for (var child = Count - 1; child > 0 && !IsLess(child, Parent(child)); child = Parent(child))
            Swap(child, Parent(child));
    }

    [Guarded(GuardFamily.Utility)]
    public T? Dequeue()
    {
        var front = heap[0];
        // The last item takes the front's place, so the removal shifts nothing, and then sinks
        // below greater children.
        Swap(0, Count - 1);
        heap.RemoveAt(Count - 1);
        for (var parent = 0; GreatestOfFamily(parent) is var greatest && greatest != parent; parent = greatest)
            Swap(parent, greatest);
        return front;
    }

    /// <summary>A copy, the greatest first.</summary>
    [Guarded(GuardFamily.Utility)]
    public List<T>? GetSortedList() => [.. heap.OrderDescending(order)];

    public IEnumerator<T> GetEnumerator() =>
        (GetSortedList() ?? throw new InvalidOperationException("The items can't be compared.")).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    static int Parent(int child) => (child - 1) / 2;

    int GreatestOfFamily(int parent)
    {
        var greatest = parent;
        for (var child = 2 * parent + 1; child <= 2 * parent + 2 && child < Count; child++)
            if (IsLess(greatest, child))
                greatest = child;
        return greatest;
    }

    bool IsLess(int a, int b) => order.Compare(heap[a], heap[b]) < 0;

    void Swap(int a, int b) => (heap[a], heap[b]) = (heap[b], heap[a]);
}
