namespace Cellora.CloudSave;

/// <summary>
/// Lets work that waits run one piece after the other, in the order of asking. The first begins at once, and each further one after
/// the caller before it has got its answer.
/// </summary>
sealed class Turns
{
    Task last = Task.CompletedTask;

    public Turns() => App.Resetting += () => last = Task.CompletedTask;

    public bool IsTaken => !last.IsCompleted;

    public async Task<T> Take<T>(Func<Task<T>> work)
    {
        var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        var before = last;
        last = done.Task;
        try
        {
            await before;
            return await work();
        }
        finally
        {
            done.SetResult();
        }
    }
}
