/*
 * Runs one connection check at a time and shares its verdicts. The SetChecker methods build a
 * routine that reports to OnVerdict, which stores the verdict and then tells the subscribers. The
 * flag isReceived tells "not reachable" from "no verdict yet", as IsReachable is false in both
 * cases.
 */
namespace Cellora.Net;

/// <summary>The one <see cref="CheckRoutine"/> whose verdict everybody may hear. A new one replaces the old.</summary>
[Guarded(GuardFamily.Network)]
static class GlobalNetworkChecker
{
    const int NoKey = -1;

    static CheckRoutine? routine;
    static Action<bool>? onNetworkStateChanged;
    static bool isReceived;

    static GlobalNetworkChecker() =>
        App.Resetting += () => (routine, onNetworkStateChanged, isReceived, IsReachable) = (null, null, false, false);

    /// <summary>Whoever comes late hears the last verdict at once.</summary>
    public static event Action<bool>? OnNetworkStateChanged
    {
        add
        {
            onNetworkStateChanged += value;
            // Only the new handler is called here; the earlier ones have heard this verdict.
            if (isReceived)
                value.Each(Tell);
        }
        remove => onNetworkStateChanged -= value;
    }

    /// <summary>False before the first verdict.</summary>
    public static bool IsReachable { get; private set; }

    public static void SetCheckerWithHttpHead(string url, byte maxTryCount, float tryInterval, float reachableInterval) =>
        Use(new HeadCheckRoutine(url, maxTryCount, tryInterval, reachableInterval, NoKey, OnVerdict));

    public static void SetCheckerWithEngineDefault(byte maxTryCount, float tryInterval, float reachableInterval) =>
        Use(new EngineDefaultCheckRoutine(maxTryCount, tryInterval, reachableInterval, NoKey, OnVerdict));

    static void Use(CheckRoutine next)
    {
        // A stopped routine discards the check it is waiting for, so a late result can't overwrite
        // its successor's verdict.
        routine?.StopUpdateLoop();
        routine = next;
    }

    static void OnVerdict(bool isReachable)
    {
        (isReceived, IsReachable) = (true, isReachable);
        // Comes after the assignment, because Tell reads IsReachable.
        onNetworkStateChanged.Each(Tell);
    }

    static void Tell(Action<bool> handler) => handler(IsReachable);
}
