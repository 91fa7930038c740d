namespace Cellora;

/// <summary>Does something at the end of a block, however it is left.</summary>
sealed class DisposeGuard : IDisposable
{
    readonly Action? end;

    public DisposeGuard(Action? start = null, Action? end = null)
    {
        start?.Invoke();
        this.end = end;
    }

    public void Dispose() => Platform.SafeCallback(end);
}
