namespace Cellora.Net;

/// <summary>A source that follows only its newest question: an older one, or any after its disposal, ends as cancelled.</summary>
abstract class BaseTimeGetter : ITimeGetter, IDisposable
{
    const float Timeout = 5;

    CancellationTokenSource? cancelTokenSrc;

    public bool IsDisposed { get; private set; }

    public abstract Task<(bool isSuccess, DateTime time, float jumpSec)> GetTime();

    public void Dispose()
    {
        IsDisposed = true;
        InvokeCancelTokenSource();
    }

    public void InvokeCancelTokenSource()
    {
        using var source = cancelTokenSrc;
        cancelTokenSrc = null;
        source?.Cancel();
    }

    /// <summary>The text of the answer, or nothing without one.</summary>
    protected async Task<string?> Ask(string url)
    {
        InvokeCancelTokenSource();
        var stop = (cancelTokenSrc = new()).Token;
        var answer = new TaskCompletionSource<string?>();
        var reqId = WebRequestHelper.Get(url, Timeout, (_, text) => answer.TrySetResult(text));
        if (reqId == R7NConstants.Fail)
            return null;

        using var stopping = stop.Register(() =>
        {
            WebRequestHelper.StopRequest(reqId);
            answer.TrySetCanceled(stop);
        });
        return await answer.Task;
    }
}
