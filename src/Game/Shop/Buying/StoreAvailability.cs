/*
 * Works out from Ledgerwick's init state and two flags of its own whether purchases can start, and
 * reconnects when they can't. Hook listens for finished init attempts and for focus; regained
 * focus calls EnsureReadyAsync, which waits for a running attempt or starts a retry. Separate
 * timestamps space out retries and alerts.
 */
using Cellora.Store;

namespace Cellora.Shop;

/// <summary>Whether the store can sell. It tries again to connect, and neither pesters the store nor the player.</summary>
static class StoreAvailability
{
    public enum State { Connecting, Ready, Unavailable }

    const float InitTimeoutSec = 10;
    const float MinRetryIntervalSec = 10;
    const float AlertIntervalSec = 3;
    /// <summary>
    /// Far enough back that the first interval check passes even at clock zero, since 999 exceeds
    /// 10.
    /// </summary>
    const double Never = -999;

    static bool firstAttemptDone;
    static bool isInitializing;
    static double lastRetryAt = Never;
    static double lastAlertAt = Never;

    static StoreAvailability() =>
        App.Resetting += () => (firstAttemptDone, isInitializing, lastRetryAt, lastAlertAt) = (false, false, Never, Never);

    /// <summary>
    /// Any other init state reads as Unavailable only once an attempt has finished and while no
    /// retry runs.
    /// </summary>
    public static State Current => Ledgerwick.InitState switch
    {
        InitStateType.Initialized => State.Ready,
        InitStateType.Initializing => State.Connecting,
        _ => !firstAttemptDone || isInitializing ? State.Connecting : State.Unavailable,
    };

    public static bool CanPurchase => Current == State.Ready;

    public static void Hook()
    {
        Ledgerwick.OnFinishInitialize -= OnInitAttemptFinished;
        Ledgerwick.OnFinishInitialize += OnInitAttemptFinished;
        App.Focused.Remove(OnFocusChanged);
        App.Focused.Add(OnFocusChanged);
    }

    [Guarded]
    public static async Task<bool> EnsureReadyAsync()
    {
        // The interval counts from a retry's start: 4 seconds after one began and failed, this
        // answers false at once.
        if (Current == State.Unavailable)
            return Clock.RealTime - lastRetryAt >= MinRetryIntervalSec && await Retry();
        if (Current == State.Connecting)
            await WaitFor(static () => Current != State.Connecting);
        return CanPurchase;
    }

    /// <summary>A true answer counts as an alert that was shown.</summary>
    public static bool ShouldNotifyBlocked()
    {
        if (Clock.RealTime - lastAlertAt < AlertIntervalSec)
            return false;
        lastAlertAt = Clock.RealTime;
        return true;
    }

    /// <summary>
    /// The order matters: a cancelled purchase must not use up the alert interval.
    /// </summary>
    public static bool ShouldNotifyFail(Reason reason) => reason != Reason.UserCancelled && ShouldNotifyBlocked();

    static void OnInitAttemptFinished() => firstAttemptDone = true;

    /// <summary>The player may be back from signing in to the store.</summary>
    static void OnFocusChanged(bool focused)
    {
        if (focused)
            EnsureReadyAsync().Forget();
    }

    /// <summary>
    /// While isInitializing is set, Current doesn't say Unavailable, so callers arriving meanwhile
    /// wait instead of starting a second attempt.
    /// </summary>
    static async Task<bool> Retry()
    {
        (lastRetryAt, isInitializing) = (Clock.RealTime, true);
        try
        {
            R7NLogger.Log("StoreAvailability::initialize retry");
            var attempt = Ledgerwick.Initialize();
            await WaitFor(() => attempt.IsCompleted);
            // The wait also ends at the timeout, and awaiting an unfinished attempt would outlast
            // it.
            if (attempt.IsCompleted)
                return await attempt is { Ok: true };
            R7NLogger.LogWarning("StoreAvailability::initialize timeout");
            return false;
        }
        finally
        {
            isInitializing = false;
        }
    }

    static Task WaitFor(Func<bool> condition)
    {
        var end = Clock.UnscaledTime + InitTimeoutSec;
        return Frames.Until(() => condition() || Clock.UnscaledTime >= end);
    }
}
