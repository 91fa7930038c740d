/*
 * Plays the phone's analytics, push and remote-value service and lets a test steer it. A test sets
 * the tasks Check, Token and Fetch, which the matching methods hand out as they are, and raises
 * the two push events itself through Deliver. Remote values take two steps: defaults go into the
 * private dictionary, and ServerValues reach it at ActivateAsync. Afterwards the test reads Calls
 * and Events.
 */
using Cellora.Analytics;

namespace Cellora.Game.Tests;

/// <summary>A phone's analytics service that writes down its calls, and answers what the test has set.</summary>
sealed class ScriptedMobileAnalytics : IMobileAnalytics
{
    readonly Dictionary<string, string> values = [];

    public event EventHandler<string>? TokenReceived;

    public event EventHandler<PushMessage>? MessageReceived;

    public List<string> Calls { get; } = [];

    public List<(string Name, IReadOnlyList<MobileParameter> Parameters)> Events { get; } = [];

    public Task<bool> Check { get; set; } = Task.FromResult(true);

    /// <summary>None comes unless the test gives one, so that its daily report stays out of other tests' events.</summary>
    public Task<string?> Token { get; set; } = new TaskCompletionSource<string?>().Task;

    /// <summary>It throws at each event.</summary>
    public bool IsBroken { get; set; }

    public Task Fetch { get; set; } = Task.CompletedTask;

    public RemoteFetchInfo FetchInfo { get; set; }

    public ICrashReporter? Crashes { get; set; }

    public Dictionary<string, string> ServerValues { get; } = [];

    public void Deliver(string token) => TokenReceived?.Invoke(this, token);

    public void Deliver(PushMessage message) => MessageReceived?.Invoke(this, message);

    public Task<bool> CheckAndFixDependenciesAsync() => Check;
    public void Open() => Calls.Add("open");
    public void Close() => Calls.Add("close");
    public void SetAnalyticsCollectionEnabled(bool isEnabled) => Calls.Add($"collect {isEnabled}");
    public void SetConsent(IReadOnlyDictionary<MobileConsentType, bool> consents) =>
        Calls.Add($"consent {string.Concat(consents)}");
    public void SetUserId(string id) => Calls.Add($"user {id}");
    public void SetUserProperty(string key, string value) => Calls.Add($"property {key}={value}");
    public Task<string> GetAnalyticsInstanceIdAsync() => Task.FromResult("instance");
    public void EnableTokenRegistrationOnInit() => Calls.Add("register token");
    public Task<string?> GetTokenAsync() => Token;
    /// <summary>
    /// TryAdd does not overwrite, so a default that is set after ActivateAsync can't displace a
    /// server value for the same key.
    /// </summary>
    public Task SetDefaultAsync(string key, string value) => Task.FromResult(values.TryAdd(key, value));
    public Task FetchAsync(TimeSpan maxCacheAge) => Fetch;
    /// <summary>
    /// Throws KeyNotFoundException for a key that has neither a default nor an activated server
    /// value.
    /// </summary>
    public string GetValue(string key) => values[key];

    public void LogEvent(string name, IReadOnlyList<MobileParameter> parameters)
    {
        // The exception comes before anything is written down, so a refused event is in neither
        // Calls nor Events.
        if (IsBroken)
            throw new InvalidOperationException("The service takes no events.");
        Calls.Add($"event {name}");
        Events.Add((name, parameters));
    }

    public Task ActivateAsync()
    {
        // Server values replace defaults here and not at FetchAsync, so a game that fetches
        // without activating still reads the old ones.
        foreach (var (key, value) in ServerValues)
            values[key] = value;
        return Task.CompletedTask;
    }
}
