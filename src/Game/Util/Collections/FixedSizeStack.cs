/*
 * Keeps the newest items in a list whose end is the top and whose index 0 is the oldest. Pop and
 * Peek find their item through Top, which throws when nothing is stored.
 */
using System.Collections;

namespace Cellora;

/// <summary>A stack that drops its oldest item when it is full. It lists the newest first.</summary>
[Guarded(GuardFamily.Utility)]
sealed class FixedSizeStack<T>(int size) : IEnumerable<T>
{
    readonly List<T> items = new(size);
    readonly int maxSize = size;

    public int Count => items.Count;

    [NonTryCatchable]
    int Top => Count > 0 ? Count - 1 : throw new InvalidOperationException("Stack is empty.");

    public void Push(T item)
    {
        // Making room first keeps the count within the limit: with size 3, pushing 4 onto 1, 2, 3
        // leaves 2, 3, 4.
        if (Count == maxSize)
            items.RemoveAt(0);
        items.Add(item);
    }

    public T? Pop()
    {
        var newest = items[Top];
        items.RemoveAt(Top);
        return newest;
    }

    public T? Peek() => items[Top];

    public void Clear() => items.Clear();

    public bool Contains(T item) => items.Contains(item);

    public IEnumerator<T> GetEnumerator() => Enumerable.Reverse(items).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
