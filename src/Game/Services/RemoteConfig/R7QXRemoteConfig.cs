namespace Cellora.Services;

/// <summary>
/// Settings by key: the game's own defaults, and over them what the server holds. Nothing is kept between runs.
/// </summary>
[Guarded(GuardFamily.Platform)]
sealed class R7QXRemoteConfig : Singleton<R7QXRemoteConfig>
{
    readonly Dictionary<string, ConfigValue> allValues = [];

    public static R7QXRemoteConfig GetInstance => Instance;

    public TimeSpan DefaultCacheExpiration { get; } = TimeSpan.FromHours(12);

    public ConfigInfo Info { get; } = new();

    public IReadOnlyDictionary<string, ConfigValue> AllValues => allValues;

    public IReadOnlyCollection<string> Keys => allValues.Keys;

    /// <summary>Unless it is empty, the server is asked for this platform in place of the store's.</summary>
    public string CustomPlatformString { get; set; } = "";

    /// <summary>Called when the server's values have been taken over.</summary>
    public EventHandler<ConfigUpdateEventArgs>? OnConfigUpdateListener { get; set; }

    /// <summary>A key that has a value keeps it, be it the server's or an earlier default.</summary>
    public void SetDefaults(IReadOnlyDictionary<string, string>? defaults)
    {
        foreach (var (key, value) in defaults ?? Enumerable.Empty<KeyValuePair<string, string>>())
            SetValue(key, value, ValueSource.DefaultValue);
    }

    /// <summary>
    /// False when nothing new came, also while the last answer is younger than the expiration. Zero is the default one.
    /// </summary>
    public async Task<bool> FetchAndActivateAsync(TimeSpan cacheExpiration)
    {
        var expiration = cacheExpiration == TimeSpan.Zero ? DefaultCacheExpiration : cacheExpiration;
        var platform = string.IsNullOrEmpty(CustomPlatformString) ? GetPlatformString() : CustomPlatformString;
        return await InternalServer.GetFetchAsync(Info, expiration, platform) && await ActivateAsync();
    }

    /// <summary>An unknown key has the empty text.</summary>
    public ConfigValue GetValue(string key) => allValues.GetValueOrDefault(key, new(ValueSource.StaticValue, ""));

    /// <summary>There is nothing to wait for: the table is ready when it is made.</summary>
    public Task<ConfigInfo> EnsureInitializedAsync() => Task.FromResult(Info);

    async Task<bool> ActivateAsync()
    {
        if (Info.IsPending)
            await Frames.Until(() => !Info.IsPending);
        if (Info is not { LastFetchStatus: LastFetchStatus.Success, Data: { } data })
        {
            InternalLog.Error($"ActivateAsync :: LastFetchStatus:{Info.LastFetchStatus}");
            return false;
        }

        foreach (var (key, value) in data)
        {
            InternalLog.Verbose($"ActivateAsync key:{key} value:{value}");
            SetValue(key, value, ValueSource.RemoteValue);
        }
        OnConfigUpdateListener.Each(listener => listener(this, new([.. data.Keys])));
        return true;
    }

    void SetValue(string key, string? value, ValueSource source)
    {
        InternalLog.Verbose($"SetValue key:{key} value:{value} source:{source}");
        if (value is null)
            return;

        if (source == ValueSource.RemoteValue)
            allValues[key] = new(source, value);
        else if (!allValues.TryAdd(key, new(source, value)) && allValues[key].Source == ValueSource.RemoteValue)
            InternalLog.Verbose($"SetValue key:{key} is already exist");
    }

    static string GetPlatformString() => PlatformContext.StoreType switch
    {
        StoreType.GoogleStore => "android",
        StoreType.AppleStore => "ios",
        StoreType.AmazonStore => "amazon",
        StoreType.WindowsStore => "uwp",
        _ => "default",
    };
}
