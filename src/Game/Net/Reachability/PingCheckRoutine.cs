/*
 * Supplies the ping that the base class repeats.
 */
namespace Cellora.Net;

/// <summary>Reachable while a host echoes.</summary>
sealed class PingCheckRoutine(
    string hostName, byte maxTryCount, float tryInterval, float reachableInterval, int key, Action<bool>? callback)
    : CheckRoutine(maxTryCount, tryInterval, reachableInterval, key, callback)
{
    /// <summary>
    /// Zero counts as an echo: 0 or 35 is reachable, -1 is not.
    /// </summary>
    protected override async Task<bool> Check() => await WebRequestHelper.CheckPing(hostName, CheckTimeout) >= 0;
}
