namespace Cellora.Analytics;

/// <summary>
/// The phone's service for analytics, push messages and remote values. Call it through <see cref="FirebaseInitializer"/>, which
/// knows whether it may be used.
/// </summary>
interface IMobileAnalytics
{
    static IMobileAnalytics() => App.Resetting += () => Current = new NoMobileAnalytics();

    /// <summary>The token under which this device gets push messages, whenever there is a new one. On any thread.</summary>
    event EventHandler<string>? TokenReceived;

    event EventHandler<PushMessage>? MessageReceived;

    /// <summary>Tests bring their own.</summary>
    static IMobileAnalytics Current { get; set; } = new NoMobileAnalytics();

    /// <summary>How the last fetch of remote values went.</summary>
    RemoteFetchInfo FetchInfo { get; }

    /// <summary>Nothing where the service takes no crash reports.</summary>
    ICrashReporter? Crashes { get; }

    /// <summary>True when the device has all that the service needs.</summary>
    Task<bool> CheckAndFixDependenciesAsync();

    /// <summary>Comes after the check, and before everything else.</summary>
    void Open();

    void Close();

    void SetAnalyticsCollectionEnabled(bool isEnabled);

    /// <summary>True for each purpose that the player has granted.</summary>
    void SetConsent(IReadOnlyDictionary<MobileConsentType, bool> consents);

    void SetUserId(string id);

    void SetUserProperty(string key, string value);

    void LogEvent(string name, IReadOnlyList<MobileParameter> parameters);

    Task<string> GetAnalyticsInstanceIdAsync();

    /// <summary>From now on the service asks for a token at each start.</summary>
    void EnableTokenRegistrationOnInit();

    Task<string?> GetTokenAsync();

    /// <summary>What a remote value is while the server has none.</summary>
    Task SetDefaultAsync(string key, string value);

    /// <summary>Asks the server, unless the values at hand are younger than that. They count once they are activated.</summary>
    Task FetchAsync(TimeSpan maxCacheAge);

    Task ActivateAsync();

    string GetValue(string key);
}
