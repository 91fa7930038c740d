namespace Cellora.Analytics;

/// <summary>A desktop has no such service: nothing is recorded, and no answer comes.</summary>
sealed class NoAttribution : IAttribution
{
    public string DeviceId => "";

    public void Init(string devKey, string appId, IAttributionReceiver? receiver) { }

    public void EnableConsentDataCollection() { }

    public void StartTracking() { }

    public void StopTracking() { }

    public void SendEvent(string name, IReadOnlyDictionary<string, string> values) { }

    public void LogAdRevenue(AdRevenue revenue, IReadOnlyDictionary<string, string> additionalValues) { }

    public void SetUninstallToken(string token) { }
}
