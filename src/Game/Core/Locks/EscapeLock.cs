namespace Cellora;

/// <summary>Keeps the back key from everybody until it is disposed.</summary>
sealed class EscapeLock : IDisposable
{
    bool isHeld = true;

    public EscapeLock()
    {
        EscapeButtonHandler.Instance.Lock();
        Input.Consume(Key.Escape); // held since before, its end would answer whatever has opened meanwhile
    }

    public void Dispose()
    {
        if (isHeld)
            EscapeButtonHandler.Instance.Unlock();
        isHeld = false; // a second call must not release somebody else's lock
    }
}
