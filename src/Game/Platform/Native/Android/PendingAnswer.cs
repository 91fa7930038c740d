namespace Cellora;

/// <summary>The question of one kind that the phone shows, until the player has answered. It hears that on any thread.</summary>
sealed class PendingAnswer<T>
{
    TaskCompletionSource<T?>? open;

    /// <summary>Ends one that is still open with no answer, since nobody can tell whose the next would be.</summary>
    public async Task<T?> Ask(Action show)
    {
        var question = new TaskCompletionSource<T?>();
        Interlocked.Exchange(ref open, question)?.TrySetResult(default);
        try
        {
            show();
            return await question.Task;
        }
        finally { Interlocked.CompareExchange(ref open, null, question); } // one that could not be shown
    }

    /// <summary>The same, but one that is still open stays, and the new one has no answer.</summary>
    public Task<T?> AskUnlessOpen(Action show, string callback)
    {
        if (open == null)
            return Ask(show);
        Log.Warning($"{callback} is not null!! 2nd call is ignored..");
        return Task.FromResult<T?>(default);
    }

    /// <summary>
    /// From any thread. Whoever awaits it goes on in the frame loop, but the next question may come at once. Without an open one it
    /// is dropped.
    /// </summary>
    public void Take(T? answer) => Interlocked.Exchange(ref open, null)?.TrySetResult(answer);
}
