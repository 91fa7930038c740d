namespace Cellora.Consent;

/// <summary>Tells that the login has ended. The notice outlives every scene, and the only way on is to quit.</summary>
[Guarded(GuardFamily.Platform)]
static class SessionExpiredHelper
{
    /// <returns>True right before the game quits; false at once when the notice can't be built.</returns>
    public static Task<bool> Show()
    {
        var answered = new TaskCompletionSource<bool>();
        var root = SessionExpiredRootPopup.Instantiate();
        Scenes.Keep(root.Owner);
        ScreenLock.Lock();
        var held = new ChangeLock(); // counted: whoever waited for the account releases the single lock
        if (!root.Show(() => End(true)))
            End(false);
        return answered.Task;

        void End(bool wasShown)
        {
            root.Owner.DestroyNow();
            held.Dispose();
            ScreenLock.Unlock();
            answered.TrySetResult(wasShown);
        }
    }
}
