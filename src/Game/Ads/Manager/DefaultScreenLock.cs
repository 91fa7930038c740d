namespace Cellora.Ads;

/// <summary>
/// A lock of the counted kind. Callers lock the screen too while they ask for an ad, and their release must not end this one.
/// </summary>
[Guarded(GuardFamily.Platform)]
sealed class DefaultScreenLock : IScreenLock
{
    ScreenMultiLock? held;

    public void Lock(string displayMessage) => held ??= new(displayMessage);

    public void Unlock()
    {
        held?.Dispose();
        held = null;
    }
}
