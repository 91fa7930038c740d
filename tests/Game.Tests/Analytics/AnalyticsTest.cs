using Cellora.Analytics;

namespace Cellora.Game.Tests;

/// <summary>A game on a system of the test's own, with services that write down what they are told.</summary>
public abstract class AnalyticsTest : PlatformTest
{
    protected AnalyticsTest() => (IMobileAnalytics.Current, IAttribution.Current) = (Mobile, Attribution);

    internal ScriptedMobileAnalytics Mobile { get; } = new();

    internal ScriptedAttribution Attribution { get; } = new();

    /// <summary>Runs the setups, and hears every event from then on.</summary>
    internal RecordedEvents StartListening()
    {
        StartSetups();
        return RecordedEvents.Listen();
    }

    protected void PlayFor(float seconds) => Pass(seconds + 1.1f);

    protected void StayAway(double seconds)
    {
        App.SetPaused(true);
        Time.Advance(seconds);
        Step();
        App.SetPaused(false);
    }
}
