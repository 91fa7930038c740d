namespace Cellora;

/// <summary>
/// Keeps pointer and back key away while a screen changes. Both locks are counted, so its end frees nobody else's.
/// </summary>
sealed class ChangeLock : IDisposable
{
    readonly EscapeLock backKey = new();
    readonly ScreenMultiLock pointer = new();

    public void Dispose()
    {
        backKey.Dispose();
        pointer.Dispose();
    }
}
