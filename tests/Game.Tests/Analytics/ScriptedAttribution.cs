/*
 * Records what the game sends to an attribution service, so that a test can read it back
 * afterwards. Lifecycle, consent and token calls go into Calls as short texts in the order in
 * which they came, while events and ad revenue go into lists of their own, with their values
 * flattened to one string by Text.
 */
using Cellora.Analytics;

namespace Cellora.Game.Tests;

/// <summary>A phone's attribution service that writes down its calls.</summary>
sealed class ScriptedAttribution : IAttribution
{
    public string DeviceId => "af-1";

    public IAttributionReceiver? Receiver { get; private set; }

    public List<string> Calls { get; } = [];

    /// <summary>The values as "key=value key=value".</summary>
    public List<(string Name, string Values)> Events { get; } = [];

    public List<(AdRevenue Revenue, string Values)> Revenues { get; } = [];

    public void Init(string devKey, string appId, IAttributionReceiver? receiver)
    {
        Receiver = receiver;
        Calls.Add($"init {devKey} {appId}");
    }

    public void EnableConsentDataCollection() => Calls.Add("consent data");
    public void StartTracking() => Calls.Add("start");
    public void StopTracking() => Calls.Add("stop");
    public void SetUninstallToken(string token) => Calls.Add($"token {token}");
    /// <summary>
    /// Events do not appear in Calls, so the order between an event and a start or stop can't be
    /// read from the lists.
    /// </summary>
    public void SendEvent(string name, IReadOnlyDictionary<string, string> values) => Events.Add((name, Text(values)));
    public void LogAdRevenue(AdRevenue revenue, IReadOnlyDictionary<string, string> values) =>
        Revenues.Add((revenue, Text(values)));

    static string Text(IReadOnlyDictionary<string, string> values) =>
        string.Join(' ', values.Select(pair => $"{pair.Key}={pair.Value}"));
}
