/*
 * Awaits a task on the caller's behalf and logs its fault through Caught, by family. Each Watch
 * hands back a task that already succeeded as it is, and wraps others in Follow, so callers must
 * use the returned task.
 */
namespace Cellora;

// For operations that hand on a task without being async themselves: its fault becomes an ordinary end, as in those that are.
partial class Guard
{
    /// <summary>
    /// A null task doesn't match the pattern and comes back as null.
    /// </summary>
    public static Task? Watch(Task? task, GuardFamily family) =>
        task is { IsCompletedSuccessfully: false } ? Follow(task, family) : task;

    public static Task<T>? Watch<T>(Task<T>? task, T failure, GuardFamily family) =>
        task is { IsCompletedSuccessfully: false } ? Follow(task, failure, family) : task;

    public static ValueTask Watch(ValueTask task, GuardFamily family) =>
        task.IsCompletedSuccessfully ? task : new(Follow(task.AsTask(), family));

    public static ValueTask<T> Watch<T>(ValueTask<T> task, T failure, GuardFamily family) =>
        task.IsCompletedSuccessfully ? task : new(Follow(task.AsTask(), failure, family));

    static async Task Follow(Task task, GuardFamily family)
    {
        try { await task; }
        catch (Exception exception) { Caught(exception, family); }
    }

    static async Task<T> Follow<T>(Task<T> task, T failure, GuardFamily family)
    {
        try { return await task; }
        catch (Exception exception) { Caught(exception, family); }
        // Reached only after a failure; cancellation counts as one, since the await throws for it
        // too.
        return failure;
    }
}
