namespace Cellora.Services;

[Guarded(GuardFamily.Service)]
static class CommonConfigHelper
{
    /// <summary>Waits for a fetch that is under way. Nothing when the last one failed, or the key holds no such record.</summary>
    public static async Task<T?> GetConfigAsync<T>(string key) where T : CommonConfig
    {
        var config = R7QXRemoteConfig.GetInstance;
        var end = Clock.Time + RemoteConfigSettings.FetchTimeoutInMilliseconds / 1000f;
        if (config.Info.IsPending)
            await Frames.Until(() => !config.Info.IsPending || Clock.Time >= end);
        if (config.Info.IsPending)
            throw new TimeoutException($"The remote settings did not come in time for '{key}'.");

        return config.Info.LastFetchStatus == LastFetchStatus.Success && config.GetValue(key).StringValue is { Length: > 0 } text
            ? Json.Read<T>(text)
            : null;
    }
}
