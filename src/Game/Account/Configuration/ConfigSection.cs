namespace Cellora.Account;

/// <summary>One service's settings, read at their first use and again when the target environment has changed.</summary>
sealed class ConfigSection<T> where T : class
{
    readonly string key;
    T? config;
    R7QXEnvironment readFor;

    public ConfigSection(string key)
    {
        this.key = key;
        App.Resetting += () => config = null;
    }

    /// <summary>Nothing when the configuration has no such section. Tests set it to give a service an address.</summary>
    public T? Config
    {
        get
        {
            if (config == null || readFor != ConfigManager.TargetEnvironment)
                UpdateConfig();
            return config;
        }
        set => (config, readFor) = (value, ConfigManager.TargetEnvironment);
    }

    public void UpdateConfig() => Config = ConfigManager.GetConfig<T>(key);
}
