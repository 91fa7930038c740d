namespace Cellora.Services;

/// <summary>The game's own defaults for the remote settings, and its way of reading them.</summary>
[Guarded]
static class R7NRemoteConfigHelper
{
    public const string SKIP_INTERSTITIAL_KEY = "SkipInterstitialLevel";

    static R7QXRemoteConfig RemoteConfig => R7QXRemoteConfig.GetInstance;

    /// <summary>Ends in any case: without an answer the defaults hold.</summary>
    public static async Task InitializeAsync()
    {
        RemoteConfig.SetDefaults(new Dictionary<string, string> { [SKIP_INTERSTITIAL_KEY] = "10" });
        await RemoteConfig.FetchAndActivateAsync(TimeSpan.Zero);
    }

    /// <summary>Also logs where the value comes from.</summary>
    public static ConfigValue GetConfigValue(string key)
    {
        var value = RemoteConfig.GetValue(key);
        if (value.Source == ValueSource.DefaultValue)
            Debugger.Warning($"R7NRemoteConfigHelper::DefaultValue_Warning key:{key} is not updated");
        else if (value.Source == ValueSource.StaticValue)
            Debugger.Error($"R7NRemoteConfigHelper::StaticValue_Error key:{key} is not exist");
        else
            Debugger.Verbose($"R7NRemoteConfigHelper::GetRemoteConfigValue key:{key} value:{value.StringValue}");
        return value;
    }
}
