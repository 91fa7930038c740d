namespace Cellora.Analytics;

/// <summary>The phone's service that tells which advertisement brought a player, and what came of it.</summary>
interface IAttribution
{
    static IAttribution() => App.Resetting += () => Current = new NoAttribution();

    /// <summary>Tests bring their own.</summary>
    static IAttribution Current { get; set; } = new NoAttribution();

    /// <summary>What the service calls this installation.</summary>
    string DeviceId { get; }

    /// <summary>Nothing leaves the device before <see cref="StartTracking"/>.</summary>
    void Init(string devKey, string appId, IAttributionReceiver? receiver);

    /// <summary>Lets the service read what the player has answered in the ads' consent form.</summary>
    void EnableConsentDataCollection();

    void StartTracking();

    /// <summary>For the rest of the run.</summary>
    void StopTracking();

    void SendEvent(string name, IReadOnlyDictionary<string, string> values);

    void LogAdRevenue(AdRevenue revenue, IReadOnlyDictionary<string, string> additionalValues);

    /// <summary>The token for push messages: one that no longer arrives tells that the game was removed.</summary>
    void SetUninstallToken(string token);
}
