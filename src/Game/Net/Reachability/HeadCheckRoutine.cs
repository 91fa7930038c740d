namespace Cellora.Net;

/// <summary>Reachable while an address answers at all, with whatever status. A host in maintenance has answered.</summary>
sealed class HeadCheckRoutine(
    string url, byte maxTryCount, float tryInterval, float reachableInterval, int key, Action<bool>? callback)
    : CheckRoutine(maxTryCount, tryInterval, reachableInterval, key, callback)
{
    protected override async Task<bool> Check() => (await WebRequestHelper.Head(url, CheckTimeout)).error.responseCode != 0;
}
