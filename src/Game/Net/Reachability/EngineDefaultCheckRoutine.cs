namespace Cellora.Net;

/// <summary>Reachable while the device has a network. Nothing is sent.</summary>
sealed class EngineDefaultCheckRoutine(
    byte maxTryCount, float tryInterval, float reachableInterval, int key, Action<bool>? callback)
    : CheckRoutine(maxTryCount, tryInterval, reachableInterval, key, callback)
{
    protected override Task<bool> Check() => Task.FromResult(Device.IsOnline);
}
