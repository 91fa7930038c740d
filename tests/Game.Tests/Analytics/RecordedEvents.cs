using Cellora.Analytics;

namespace Cellora.Game.Tests;

/// <summary>A sender that keeps what it gets, for every test that wants to know what the game has reported.</summary>
sealed class RecordedEvents(ANALYTICS_TYPE type) : IAnalyticsSender, IUserPropertyListener
{
    public ANALYTICS_TYPE AnalyticsType => type;

    public List<(string Name, EventParameters Parameters)> Events { get; } = [];

    public List<(string Key, string Value)> Properties { get; } = [];

    public IEnumerable<string> Names => Events.Select(logged => logged.Name);

    /// <summary>Each event as "name: first|second".</summary>
    public IEnumerable<string> Lines =>
        Events.Select(logged => $"{logged.Name}: {string.Join('|', ValuesOf(logged.Parameters))}");

    /// <summary>Hears the events for these destinations from now on.</summary>
    public static RecordedEvents Listen(ANALYTICS_TYPE type = ANALYTICS_TYPE.ALL)
    {
        var recorded = new RecordedEvents(type);
        AnalyticsHelper.RemoveSender(recorded);
        AnalyticsHelper.AddSender(recorded);
        return recorded;
    }

    /// <summary>The values of each event of that name.</summary>
    public string[][] Of(string name) =>
        [.. Events.Where(logged => logged.Name == name).Select(logged => ValuesOf(logged.Parameters))];

    public void SendLog(string eventName, EventParameters eventParameters, ANALYTICS_TYPE analyticsType) =>
        Events.Add((eventName, eventParameters));

    public void OnSetUserProperty(string key, string value) => Properties.Add((key, value));

    static string[] ValuesOf(EventParameters parameters) => [.. parameters.ToStringDictionary().Values];
}
