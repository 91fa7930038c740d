/*
 * Stands in as IMobileAnalytics.Current until another service is set, and again after
 * App.Resetting. Its members return finished tasks and empty results, so callers need no null
 * checks and no await hangs.
 */
namespace Cellora.Analytics;

/// <summary>A desktop has no such service: the check says so, and nothing is recorded.</summary>
sealed class NoMobileAnalytics : IMobileAnalytics
{
    public event EventHandler<string>? TokenReceived { add { } remove { } }

    public event EventHandler<PushMessage>? MessageReceived { add { } remove { } }

    /// <summary>
    /// Failure has to be named, because a default value would read as Success and the settings'
    /// helper would then store an empty text over its copy.
    /// </summary>
    public RemoteFetchInfo FetchInfo => new(RemoteFetchInfo.FetchStatus.Failure);

    public ICrashReporter? Crashes => null;

    /// <summary>
    /// False makes FirebaseInitializer drop the calls that have waited for the check.
    /// </summary>
    public Task<bool> CheckAndFixDependenciesAsync() => Task.FromResult(false);

    public void Open() { }

    public void Close() { }

    public void SetAnalyticsCollectionEnabled(bool isEnabled) { }

    /// <summary>
    /// Can be reached even without a service, since FirebaseInitializer.SetConsent waits only for
    /// the check to end, so it must not throw.
    /// </summary>
    public void SetConsent(IReadOnlyDictionary<MobileConsentType, bool> consents) { }

    public void SetUserId(string id) { }

    public void SetUserProperty(string key, string value) { }

    public void LogEvent(string name, IReadOnlyList<MobileParameter> parameters) { }

    public Task<string> GetAnalyticsInstanceIdAsync() => Task.FromResult("");

    public void EnableTokenRegistrationOnInit() { }

    public Task<string?> GetTokenAsync() => Task.FromResult<string?>(null);

    public Task SetDefaultAsync(string key, string value) => Task.CompletedTask;

    public Task FetchAsync(TimeSpan maxCacheAge) => Task.CompletedTask;

    public Task ActivateAsync() => Task.CompletedTask;

    public string GetValue(string key) => "";
}
