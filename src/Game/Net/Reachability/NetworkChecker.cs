/*
 * Runs connection checks side by side, each stopped by its own key. The public Add methods build a
 * routine, whose loop starts in its constructor, and file it under its key until RemoveChecker
 * takes it out and cancels the loop.
 */
namespace Cellora.Net;

/// <summary>
/// Any number of <see cref="CheckRoutine"/>s, each with its own callback. Adding one answers the key that removes it.
/// </summary>
[Guarded(GuardFamily.Network)]
static class NetworkChecker
{
    static readonly Dictionary<int, CheckRoutine> routines = [];
    /// <summary>
    /// Raised before use, so the first key is 1.
    /// </summary>
    static int nextKey;

    static NetworkChecker() => App.Resetting += () =>
    {
        routines.Clear();
        // Goes together with the clearing above: key 1 is given out again, and Add throws on a key
        // still present.
        nextKey = 0;
    };

    public static int AddCheckerWithPing(
        string hostName, byte maxTryCount, float tryInterval, float reachableInterval, Action<bool>? callback) =>
        Add(new PingCheckRoutine(hostName, maxTryCount, tryInterval, reachableInterval, ++nextKey, callback));

    public static int AddCheckerWithHttpHead(
        string url, byte maxTryCount, float tryInterval, float reachableInterval, Action<bool>? callback) =>
        Add(new HeadCheckRoutine(url, maxTryCount, tryInterval, reachableInterval, ++nextKey, callback));

    public static int AddCheckerWithEngineDefault(
        byte maxTryCount, float tryInterval, float reachableInterval, Action<bool>? callback) =>
        Add(new EngineDefaultCheckRoutine(maxTryCount, tryInterval, reachableInterval, ++nextKey, callback));

    public static void RemoveChecker(int key)
    {
        // An unknown or already removed key changes nothing.
        if (routines.Remove(key, out var routine))
            routine.StopUpdateLoop();
    }

    static int Add(CheckRoutine routine)
    {
        routines.Add(routine.Key, routine);
        return routine.Key;
    }
}
